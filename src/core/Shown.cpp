#include "Shown.h"

#include <QMetaMethod>

// There are thousands of rows: each passes its parent's signal on only from its first listener on.
void Shown::connectNotify(const QMetaMethod& signal) {
  if (relays || signal != QMetaMethod::fromSignal(&Shown::changed)) return;
  relays = true;
  if (auto* owner = qobject_cast<Shown*>(parent())) connect(owner, &Shown::changed, this, &Shown::changed);
}
