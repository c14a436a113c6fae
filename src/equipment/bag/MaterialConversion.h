#pragma once

#include "BonusesFunction.h"
#include "Form.h"
#include "Text.h"

// Three shops sell a better rate, and each tells the present one.
inline QString MaterialConversionText(GameManager& GM) {
  const QString ratio =
      Form::Numb(GM.BOF->MaterialConvertRatio(), Form::usual.Decimals(GM.PD.AscensionCount > 0 ? 2 : 0));
  return Text("ReincarnationShop.MaterialConversion",
              QStringLiteral("%1 %2:1").arg(Text("TranslationOneTime.Current"), ratio));
}
