#include "Screens.h"

#include <QCoreApplication>
#include <QFontDatabase>

#include "ArtProvider.h"
#include "Game.h"

// Generated: the classes that the screens name.
void qml_register_types_Grelwick();

Screens::Screens(GameManager& gm) {
  qml_register_types_Grelwick();
  addImportPath("qrc:/");
  for (const char* font : {":/art/fonts/Nunito-Bold.ttf", ":/art/fonts/Nunito-Black.ttf"})
    QFontDatabase::addApplicationFont(font);

  language.Choose(gm.PD.Language);
  QCoreApplication::installTranslator(&language);
  connect(gm.TOT.get(), &TranslationOneTime::chosen, this, [this](int chosen) {
    language.Choose(chosen);
    retranslate();
  });

  addImageProvider("art", new ArtProvider);
  ShowGame(*this, gm);
}

Screens::~Screens() { QCoreApplication::removeTranslator(&language); }
