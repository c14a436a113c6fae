/*
 * Fuzzes one object and its descendants through Qt's meta-object system. The constructor lists the
 * invokable methods once, together with the objects that have them. Operate draws a method and
 * then one of its owners, makes arguments to fit the parameter types and invokes it; Look then
 * reads the properties in search of NaN. Every draw comes from one generator, so each extra draw
 * shifts all that follow.
 */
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
  // The class name seeds the dice, and their first draw plus `seed` seeds them again, so two toys
  // with the same seed still go different ways.
  std::seed_seq seeds(name.begin(), name.end());
  dice.seed(seeds);
  dice.seed(dice() + seed);

  // Grouped by exact class: a method is listed once for a class, however many rows it has, and
  // draws a row only when it is called.
  std::map<const QMetaObject*, QList<QPointer<QObject>>> kinds;
  for (QObject* object : Objects())
    if (qobject_cast<Shown*>(object)) kinds[object->metaObject()] << object;
  // `kinds` is ordered by address, which can change from run to run. Sorting by name and signature
  // gives each seed the same list again, and keeps overloads apart.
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

QString Monkey::NameOf(const QObject* object) const {
  const QString type = object->metaObject()->className();
  return object == toy ? type : QString("%1 #%2").arg(type).arg(object->parent()->children().indexOf(object));
}

void Monkey::Operate() {
  const Operation& operation = Any(operations);
  // A row that was deleted since the constructor ran leaves a null pointer, and the turn passes
  // without a call.
  if (QObject* owner = Any(operation.owners)) Call(owner, operation.method);
}

void Monkey::Step() {
  Operate();
  if (Below(4) == 0) Pass(0.02f);
}

void Monkey::Call(QObject* owner, const QMetaMethod& method) {
  QVariantList arguments;
  QStringList words;
  for (int i = 0; i < method.parameterCount(); ++i) {
    arguments << Argument(method.parameterMetaType(i));
    const QObject* row = arguments.last().value<QObject*>();
    words << (row ? NameOf(row) : arguments.last().toString());
  }
  // Qt's calling convention: the first pointer is for the return value, null as nobody wants it,
  // and the arguments follow by address. `arguments` must not grow after this.
  std::vector<void*> pointers{nullptr};
  for (QVariant& argument : arguments) pointers.push_back(argument.data());

  // Noted before the call, so that one that hangs or crashes has already been named.
  Watchdog::Note(QString("%1::%2(%3)").arg(NameOf(owner), method.name(), words.join(", ")));
  QMetaObject::metacall(owner, QMetaObject::InvokeMetaMethod, method.methodIndex(), pointers.data());
}

QVariant Monkey::Argument(QMetaType type) {
  static const QStringList texts = {"", "0", "7", "-3", "2.5K", "1e400", "NaN", "<b>{0}", "Settings", "Dédé"};
  static const QList<double> shares = {0, 0.3, 1, -1, 1e300, qInf(), qQNaN()};
  if (type.flags() & QMetaType::PointerToQObject) {
    QObjectList rows = Objects();
    rows.removeIf([=](const QObject* row) { return !row->metaObject()->inherits(type.metaObject()); });
    QObject* const row = rows.isEmpty() || Below(8) == 0 ? nullptr : Any(rows);
    return QVariant(type, &row);
  }
  QVariant argument = type.id() == QMetaType::QString  ? QVariant(Any(texts))
                      : type.id() == QMetaType::Double ? QVariant(Any(shares))
                      : type.id() == QMetaType::Bool   ? Below(2)
                                                       : Integer();
  if (!argument.convert(type)) qFatal("The monkey can't make a %s", type.name());
  return argument;
}

int Monkey::Integer() {
  static const QList<int> extremes = {INT_MIN, INT_MIN + 1, -1'000'000, 1'000'000, INT_MAX - 1, INT_MAX};
  const int kind = Below(10);
  // One draw in ten is an extreme, two are 0 to 199, and seven are -1 to 5, where small indices
  // and codes lie.
  return kind == 0 ? Any(extremes) : kind <= 2 ? Below(200) : Below(7) - 1;
}

void Monkey::Pass(float seconds) {
  Watchdog::Note(QString("%1 s pass").arg(seconds));
  GM.Advance(seconds);
}

bool Monkey::Look() {
  const QObjectList objects = Objects();
  bool numbers = true;
  for (int look = 0; look < std::min<int>(objects.size(), 20); ++look) {
    // The toy itself comes first; the rest are drawn with repetition, so a row can be read twice.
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
