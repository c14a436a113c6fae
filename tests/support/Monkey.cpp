#include "Monkey.h"

#include <QMetaProperty>

#include "Manager.h"
#include "Watchdog.h"

QObjectList Monkey::Toys(GameManager& GM) {
  QObjectList toys{&GM};
  for (Manager* manager : GM.Managers()) toys << manager;
  return toys;
}

Monkey::Monkey(GameManager& gm, QObject* toy, int seed) : GM(gm), toy(toy) {
  // Dice of its own, so that another feature changes nothing in what happens to this one.
  const QByteArray name = toy->metaObject()->className();
  std::seed_seq seeds(name.begin(), name.end());
  dice.seed(seeds);
  dice.seed(dice() + seed);

  std::map<const QMetaObject*, QList<QPointer<QObject>>> kinds;
  for (QObject* object : Objects())
    if (qobject_cast<Shown*>(object)) kinds[object->metaObject()] << object;
  QMap<QByteArray, Operation> byName;
  for (const auto& [type, owners] : kinds)
    for (int i = Shown::staticMetaObject.methodCount(); i < type->methodCount(); ++i)
      if (const QMetaMethod method = type->method(i); method.methodType() != QMetaMethod::Signal)
        byName[type->className() + method.methodSignature()] = {method, owners};
  operations = byName.values();
}

QObjectList Monkey::Objects() const {
  return toy == &GM ? QObjectList{toy} : QObjectList{toy} + toy->findChildren<QObject*>();
}

void Monkey::Step() {
  const Operation& operation = Any(operations);
  if (QObject* owner = Any(operation.owners)) Call(owner, operation.method);
  if (Below(4) == 0) Pass(0.02f);
}

void Monkey::Call(QObject* owner, const QMetaMethod& method) {
  QVariantList arguments;
  QStringList words;
  for (int i = 0; i < method.parameterCount(); ++i) {
    arguments << Argument(method.parameterMetaType(i));
    words << arguments.last().toString();
  }
  std::vector<void*> pointers{nullptr};
  for (QVariant& argument : arguments) pointers.push_back(argument.data());

  const bool row = owner != &GM && owner->parent() != &GM;
  Watchdog::Note(QString("%1%2::%3(%4)")
                     .arg(owner->metaObject()->className(),
                          row ? QString(" #%1").arg(owner->parent()->children().indexOf(owner)) : "",
                          method.name(), words.join(", ")));
  QMetaObject::metacall(owner, QMetaObject::InvokeMetaMethod, method.methodIndex(), pointers.data());
}

QVariant Monkey::Argument(QMetaType type) {
  static const QStringList texts = {"", "0", "7", "-3", "2.5K", "1e400", "NaN", "<b>{0}", "Settings", "Dédé"};
  QVariant argument = type.id() == QMetaType::QString ? QVariant(Any(texts))
                      : type.id() == QMetaType::Bool  ? Below(2)
                      : Below(5) > 0                  ? Below(7) - 1
                                                      : Below(200);
  return argument.convert(type) ? argument : QVariant(type);
}

void Monkey::Pass(float seconds) {
  Watchdog::Note(QString("%1 s pass").arg(seconds));
  GM.Advance(seconds);
}

bool Monkey::Look() {
  const QObjectList objects = Objects();
  bool numbers = true;
  for (int look = 0; look < std::min<int>(objects.size(), 20); ++look) {
    const QObject* object = look == 0 ? toy : Any(objects);
    const QMetaObject& type = *object->metaObject();
    for (int i = QObject::staticMetaObject.propertyCount(); i < type.propertyCount(); ++i) {
      const QVariant value = type.property(i).read(object);
      if (value.typeId() != QMetaType::Double || !std::isnan(value.toDouble())) continue;
      Watchdog::Note(QString("reading %1::%2").arg(type.className(), type.property(i).name()));
      numbers = false;
    }
  }
  return numbers;
}
