// Tools for those who build the game: `workbench gallery /tmp/sheets potato`.
#include <QDir>
#include <QGuiApplication>
#include <QPainter>
#include <QTemporaryDir>
#include <cmath>
#include <cstdio>

#include "Art.h"
#include "Instrument.h"
#include "PlayedGames.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "StagedFight.h"
#include "Tune.h"
#include "UseScript.h"
#include "WindowSheets.h"
#include "WsClient.h"

namespace {

// Every picture of a family with its id below.
QImage PaintFamily(const ArtFamily& family) {
  const QStringList ids = family.ids();
  const QSizeF box = family.draw(ids[0]).Box();
  const QSize tile =
      box.scaled(box.width() > 1.5 * box.height() ? QSizeF(480, 480) : QSizeF(160, 160), Qt::KeepAspectRatio)
          .toSize();
  const int columns = qMin<int>(ids.size(), 1920 / tile.width());
  const int rows = std::ceil(double(ids.size()) / columns);
  QImage sheet(columns * tile.width(), rows * (tile.height() + 20), QImage::Format_RGB32);
  sheet.fill(QColor("#f7e3b5"));
  QPainter painter(&sheet);
  painter.setPen(QColor("#3b2a20"));
  for (int i = 0; i < ids.size(); ++i) {
    const QPoint corner(i % columns * tile.width(), i / columns * (tile.height() + 20));
    painter.drawImage(corner, PaintArt(family.name + "/" + ids[i], tile));
    painter.drawText(QRect(corner + QPoint(0, tile.height()), QSize(tile.width(), 18)), Qt::AlignCenter,
                     ids[i]);
  }
  return sheet;
}

// Contact sheets of all that the game shows: the drawings by family, the controls and the windows.
int Gallery(const QStringList& arguments) {
  if (arguments.isEmpty()) return 2;
  const QDir directory(arguments[0]);
  directory.mkpath(".");
  bool written = true;
  const auto write = [&](const QString& name, const auto& paint) {
    if (!name.startsWith(arguments.value(1))) return;
    const QString path = directory.filePath(name + ".png");
    written &= paint().save(path);
    std::printf("%s\n", qUtf8Printable(path));
  };
  for (const ArtFamily& family : ArtFamilies())
    if (!family.ids().isEmpty()) write(family.name, [&] { return PaintFamily(family); });
  for (const Sheet& sheet : sheets) write(sheet.name, [&] { return sheet.paint(sheet); });
  return written ? 0 : 1;
}

// The game as a player sees it, after some minutes of play: the battle, or a window over it.
int Stage(const QStringList& arguments) {
  if (arguments.isEmpty()) return 2;
  const QTemporaryDir fresh;
  GameManager gm{StillMachine(arguments.value(4, fresh.path()))};
  gm.SVM->GoOn();
  Play(gm, 60 * arguments.value(3, "0.2").toDouble());
  Playtest screen(gm, SizeFrom(arguments.value(2, "1280x720")));
  const QString window = arguments.value(1, "none");
  screen.Open(window == "none" ? QString() : window);
  return screen.Picture().save(arguments[0]) ? 0 : 1;
}

// Saves a game that has been played for months, to play it.
int Late(const QStringList& arguments) {
  if (arguments.isEmpty()) return 2;
  Machine machine = ThisMachine();
  machine.folder = arguments[0];
  GameManager gm{machine};
  ResumeGame(gm, Age::Late);
  return gm.SVM->WriteNow() ? 0 : 1;
}

// The simulated player's whole game: `workbench play tests/saves` makes the late games anew.
int PlayThrough(const QStringList& arguments) {
  if (arguments.isEmpty()) return 2;
  return PlayAndSave(arguments[0]) ? 0 : 1;
}

// The stand-in server as `Server1` for real games, which must be given its certificate, until it is ended.
int Serve(const QStringList& arguments) {
  if (arguments.isEmpty()) return 2;
  StandInServer server(StandInServer::Tls, WsClient::Endpoint("Server1", "127.0.0.1").port());
  server.manyGames = true;
  if (!ReplaceFile(arguments[0], server.Certificate())) return 1;
  qInfo("Listening at %s", qUtf8Printable(server.Url().toString()));
  return QCoreApplication::exec();
}

// A tune as a player hears it at full volume, in a WAV file.
int Record(const QStringList& arguments) {
  const Tune* tune = FindTune(arguments.value(1));
  if (!tune) return 2;
  Mixer mixer;
  mixer.SetVolume(Mixer::Music, 1);
  mixer.Play(Mixer::Music, *tune);
  constexpr float lastEcho = 2;
  std::vector<float> samples(2 * static_cast<size_t>((tune->length + lastEcho) * samplesPerSecond));
  mixer.Read(samples.data(), static_cast<int>(samples.size() / 2));

  QFile file(arguments[0]);
  if (!file.open(QIODevice::WriteOnly)) return 1;
  QDataStream wav(&file);
  wav.setByteOrder(QDataStream::LittleEndian);
  const auto text = [&](const char* four) { wav.writeRawData(four, 4); };
  const auto size = static_cast<quint32>(samples.size() * sizeof(qint16));
  text("RIFF"), wav << 36 + size, text("WAVE"), text("fmt ");
  wav << quint32{16} << quint16{1} << quint16{2} << quint32{samplesPerSecond} << quint32{4 * samplesPerSecond}
      << quint16{4} << quint16{16};
  text("data"), wav << size;
  for (float sample : samples) wav << static_cast<qint16>(32767 * sample);
  return 0;
}

struct Command {
  const char* name;
  const char* arguments;
  int (*run)(const QStringList& arguments);  // 2: the arguments are wrong
};

const Command commands[] = {
    {"gallery", "DIR [what the name begins with]", Gallery},
    {"use", "new|late|evolved WIDTHxHEIGHT \"STEP; STEP; …\"", Use},
    {"online", "new|late|evolved WIDTHxHEIGHT \"STEP; STEP; …\"", UseOnline},
    {"serve", "OUT.pem", Serve},
    {"record", "OUT.wav TUNE", Record},
    {"fight", "OUT.png [area] [seconds] [WIDTHxHEIGHT] [enemies]", FightPictures},
    {"speed", "[enemies] [WIDTHxHEIGHT] [hidden|whack|shop|pets|bag]", FightSpeed},
    {"late", "FOLDER", Late},
    {"play", "FOLDER", PlayThrough},
    {"stage", "OUT.png [window|none] [WIDTHxHEIGHT] [minutes played] [folder of a save]", Stage},
};

}  // namespace

int main(int argc, char** argv) {
  if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication app(argc, argv);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  Language english;  // a new game names its loadouts before there are screens
  app.installTranslator(&english);
  QStringList arguments = app.arguments().mid(1);
  const QString name = arguments.isEmpty() ? QString() : arguments.takeFirst();
  int result = 2;
  for (const Command& command : commands)
    if (name == command.name) result = command.run(arguments);
  if (result == 2)
    for (const Command& command : commands)
      std::fprintf(stderr, "workbench %s %s\n", command.name, command.arguments);
  return result;
}
