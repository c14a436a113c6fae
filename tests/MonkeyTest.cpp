// A monkey calls the operations that the screens can call, of every manager and row, in any order and with
// any argument. `MONKEY_SEEDS=100 build/tests/MonkeyTest` lets it play longer.
#include <gmock/gmock.h>
#include <unistd.h>

#include <QMetaProperty>
#include <QPointer>
#include <csignal>
#include <random>

#include "Logged.h"
#include "Manager.h"
#include "PlayedGames.h"
#include "RecordValues.h"
#include "SaveText.h"
#include "StillMachine.h"

namespace {

constexpr int patience = 60;  // seconds for one operation

// For a crash or a hang: the game, and the operations since the monkey came to this manager.
std::string doing;

void LastWords(int signal) {
  for (const std::string_view words :
       {signal == SIGALRM ? "\nThe game hangs: " : "\nThe game crashed: ", doing.c_str(), "\n"})
    std::ignore = write(STDERR_FILENO, words.data(), words.size());
  std::signal(signal, SIG_DFL);
  std::raise(signal);
}

// What is wrong with the record's numbers.
QString FaultOf(PlayerData& PD) {
  QString fault;
  ForEachValue(PD, [&](std::string_view path, RecordValue value) {
    if (!std::holds_alternative<int32_t*>(value) && IsNaN(NumberOf(value).value_or(0)))
      fault = QString::fromLatin1(path.data(), path.size()) + " is not a number";
  });
  for (const Stock& stock : StocksOf(PD))
    if (NumberOf(stock.value) < LargeNumber(0)) fault = QString(stock.name) + " is below 0";
  return fault;
}

class Monkey {
 public:
  // A careful one looks at the record after each operation, which is slow.
  Monkey(Age age, int seed, bool careful) : age(age), seed(seed), careful(careful) {
    ResumeGame(GM, age);
    GM.PD.AutoSave = 0;
  }

  // What went wrong first.
  QString Play() {
    QObjectList managers{&GM};
    for (Manager* manager : GM.Managers()) managers << manager;
    for (QObject* manager : managers)
      if (const QString fault = PlayWith(manager); !fault.isEmpty()) return fault;
    doing = "writing the save and reading it back";
    return SaveFault();
  }

 private:
  struct Operation {
    QMetaMethod method;
    QList<QPointer<QObject>> owners;
  };

  QString PlayWith(QObject* manager) {
    const QByteArray name = manager->metaObject()->className();
    // Dice of its own, so that another feature changes nothing in what happens to this one.
    std::seed_seq seeds(name.begin(), name.end());
    dice.seed(seeds);
    dice.seed(dice() + seed);
    doing = QString("%1 game, seed %2, at %3:").arg(ageNames[int(age)]).arg(seed).arg(name).toStdString();

    const QObjectList objects = ObjectsOf(manager);
    const QList<Operation> operations = OperationsOf(objects);
    if (operations.isEmpty()) return Look(objects);
    if (age != Age::New) FillStocks(GM.PD);
    for (int call = 0; call < 6 * operations.size(); ++call) {
      alarm(patience);
      const Operation& operation = Any(operations);
      if (QObject* owner = Any(operation.owners)) Call(owner, operation.method);
      if (Below(4) == 0) Pass(0.02f);
      if (const QString fault = careful ? FaultOf(GM.PD) : QString(); !fault.isEmpty()) return fault;
    }
    Pass(0.5f);
    const QString fault = Look(ObjectsOf(manager));
    return fault.isEmpty() ? FaultOf(GM.PD) : fault;
  }

  QObjectList ObjectsOf(QObject* manager) const {
    return manager == &GM ? QObjectList{manager} : QObjectList{manager} + manager->findChildren<QObject*>();
  }

  static QList<Operation> OperationsOf(const QObjectList& objects) {
    QMap<QByteArray, Operation> operations;
    for (QObject* object : objects) {
      if (!qobject_cast<Shown*>(object)) continue;
      const QMetaObject& type = *object->metaObject();
      for (int i = Shown::staticMetaObject.methodCount(); i < type.methodCount(); ++i) {
        if (type.method(i).methodType() == QMetaMethod::Signal) continue;
        Operation& operation = operations[type.className() + type.method(i).methodSignature()];
        operation.method = type.method(i);
        operation.owners << object;
      }
    }
    return operations.values();
  }

  void Call(QObject* owner, const QMetaMethod& method) {
    QVariantList arguments;
    QStringList words;
    for (int i = 0; i < method.parameterCount(); ++i) {
      arguments << Argument(method.parameterMetaType(i));
      words << arguments.last().toString();
    }
    std::vector<void*> pointers{nullptr};
    for (QVariant& argument : arguments) pointers.push_back(argument.data());

    const bool row = owner != &GM && owner->parent() != &GM;
    doing += QString("\n  %1%2::%3(%4)")
                 .arg(owner->metaObject()->className(),
                      row ? QString(" #%1").arg(owner->parent()->children().indexOf(owner)) : "",
                      method.name(), words.join(", "))
                 .toStdString();
    QMetaObject::metacall(owner, QMetaObject::InvokeMetaMethod, method.methodIndex(), pointers.data());
  }

  QVariant Argument(QMetaType type) {
    static const QStringList texts = {"",      "0",   "7",      "-3",       "2.5K",
                                      "1e400", "NaN", "<b>{0}", "Settings", "Dédé"};
    QVariant argument = type.id() == QMetaType::QString ? QVariant(Any(texts))
                        : type.id() == QMetaType::Bool  ? Below(2)
                        : Below(5) > 0                  ? Below(7) - 1
                                                        : Below(200);
    return argument.convert(type) ? argument : QVariant(type);
  }

  void Pass(float seconds) {
    doing += QString("\n  %1 s pass").arg(seconds).toStdString();
    GM.Advance(seconds);
  }

  // Reads what windows would show: all of the manager, and a sample of its rows.
  QString Look(const QObjectList& objects) {
    const std::string done = doing;
    for (int look = 0; look < std::min<int>(objects.size(), 20); ++look) {
      const QObject* object = look == 0 ? objects[0] : Any(objects);
      const QMetaObject& type = *object->metaObject();
      for (int i = QObject::staticMetaObject.propertyCount(); i < type.propertyCount(); ++i) {
        doing = done + "\n  reading " + type.className() + "::" + type.property(i).name();
        const QVariant value = type.property(i).read(object);
        if (value.typeId() == QMetaType::Double && std::isnan(value.toDouble())) return "it is not a number";
      }
    }
    doing = done;
    return {};
  }

  QString SaveFault() const {
    const QByteArray saved = ToText(GM.PD);
    const std::optional<PlayerData> read = FromText(saved);
    if (!read) return "it can't be read";
    const QByteArray again = ToText(*read);
    if (again == saved) return {};
    const qsizetype from =
        std::max<qsizetype>(0, std::ranges::mismatch(saved, again).in1 - saved.begin() - 80);
    return saved.mid(from, 120) + " comes back as " + again.mid(from, 120);
  }

  int Below(int end) { return dice() % end; }
  template <class Element>
  const Element& Any(const QList<Element>& list) {
    return list[Below(list.size())];
  }

  const Age age;
  const int seed;
  const bool careful;
  GameManager GM{StillMachine()};
  std::mt19937 dice;
};

class MonkeyTest : public testing::TestWithParam<Age> {};

TEST_P(MonkeyTest, BreaksNothing) {
  for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL, SIGALRM}) std::signal(signal, LastWords);
  const Logged refusals;  // of senseless arguments
  for (int seed = 1; seed <= std::max(1, qEnvironmentVariableIntValue("MONKEY_SEEDS")); ++seed) {
    if (Monkey(GetParam(), 3 * seed + int(GetParam()), false).Play().isEmpty()) continue;
    const QString fault = Monkey(GetParam(), 3 * seed + int(GetParam()), true).Play();
    ADD_FAILURE() << doing << "\n" << qUtf8Printable(fault);
    break;
  }
  alarm(0);
}

INSTANTIATE_TEST_SUITE_P(, MonkeyTest, testing::Values(Age::New, Age::Late, Age::Evolved),
                         [](const auto& info) { return ageNames[int(info.param)].toStdString(); });

}  // namespace
