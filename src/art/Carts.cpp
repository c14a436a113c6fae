/*
 * Draws a cart by its number, which is its position in the table: "11" is the dragon.
 */
#include "Carts.h"

namespace {

const char* const carts[] = {"peasant", "plain", "valley", "dryer",  "merchant", "traveler", "dozer", "swamp",
                             "pumpkin", "sun",   "sleigh", "dragon", "ship",     "walker",   "vault", "slug"};

}  // namespace

QString CartPart(int cart) {
  return QString("cart/") + carts[cart > 0 && cart < int(std::size(carts)) ? cart : 0];
}

Drawing DrawCart(const QString& id) {
  Drawing drawing({320, 320});
  // Checked here because CartPart would otherwise turn an unknown id into the first cart.
  if (CartIds().contains(id)) drawing.Add(CartPart(id.toInt()));
  return drawing;
}

QStringList CartIds() {
  QStringList ids;
  for (size_t cart = 0; cart < std::size(carts); ++cart) ids << QString::number(cart);
  return ids;
}
