#include "Potatoes.h"

Drawing DrawPotato(const QString& id) {
  Drawing drawing({256, 256});
  if (PotatoIds().contains(id)) drawing.Add("potato/body-round");
  return drawing;
}

QStringList PotatoIds() {
  return {"0"};
}
