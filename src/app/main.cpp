#include <QBitmap>
#include <QGuiApplication>
#include <QIcon>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQuickWindow>
#include <QScopeGuard>
#include <cstdlib>

#include "Art.h"
#include "AudioManager.h"
#include "DesktopSignIn.h"
#include "ExitMain.h"
#include "Frames.h"
#include "OpeningMain.h"
#include "QuitSignals.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "Screens.h"
#include "Setting.h"
#include "Speaker.h"
#include "WsClient.h"

namespace {

// Without a graphics card, OpenGL is computed too, at many times the work that our flat pictures need.
bool HasGraphicsCard() {
  QOffscreenSurface surface;
  surface.create();
  QOpenGLContext context;
  if (!context.create() || !context.makeCurrent(&surface)) return false;
  const GLubyte* name = context.functions()->glGetString(GL_RENDERER);
  // Virtual machines write it in capitals.
  const QByteArray renderer = QByteArray(reinterpret_cast<const char*>(name)).toLower();
  return !renderer.isEmpty() && !renderer.contains("llvmpipe") && !renderer.contains("softpipe") &&
         !renderer.contains("swiftshader");
}

// When the display goes away, as at the end of a desktop session, Qt calls `exit` from within the event loop.
// That destroys a thread's objects first, while all that a save needs is still there. New versions of Qt only
// end the loop when an X11 display has gone.
int RunEventLoop(GameManager& gm) {
  static GameManager* running;
  thread_local const QScopeGuard atExit([] {
    if (running) running->SVM->SaveBeforeLeaving();
  });
  running = &gm;
  const int status = QGuiApplication::exec();
  running = nullptr;
  if (status != 0) gm.SVM->SaveBeforeLeaving();
  return status;
}

// The first potato that a player meets, without the room that it has for its moves.
QIcon Icon() {
  const QPixmap potato = QPixmap::fromImage(PaintArt("potato/1", {256, 256}));
  return potato.copy(QRegion(potato.mask()).boundingRect());
}

}  // namespace

int main(int argc, char** argv) {
  // Qt draws on this thread. On one of its own it would notice there that the display has gone, and end the
  // app without a save.
  qputenv("QSG_RENDER_LOOP", "basic");
  // New versions of Qt would play through PipeWire itself, and crash when the headphones are unplugged.
  if (!qEnvironmentVariableIsSet("QT_AUDIO_BACKEND")) qputenv("QT_AUDIO_BACKEND", "pulseaudio");
  // New versions of Qt end the app at once when a Wayland desktop has gone. Allowed to look for another, they
  // give up its screens first, and the game is saved then.
  qputenv("QT_WAYLAND_RECONNECT", "1");
  QGuiApplication app(argc, argv);
  app.setApplicationName("grelwick");
  app.setWindowIcon(Icon());
  if (!HasGraphicsCard()) QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);

  GameManager gm;
  if (!ReserveFolder(gm.device.folder)) {
    qWarning("Grelwick is running already.");
    return 1;
  }
  if (gm.wsClient->HasServer()) gm.device.player = DesktopSignIn(gm.device.folder, Setting("player.name"));
  Screens screens(gm);
  gm.OPM->Launch();
  Speaker speaker(gm.ADM->Output);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  if (screens.rootObjects().isEmpty()) return 1;

  const Frames frames(gm);

  QObject::connect(&app, &QGuiApplication::applicationStateChanged, gm.EXM, [&](Qt::ApplicationState state) {
    if (state != Qt::ApplicationActive) return gm.EXM->LoseFocus();
    gm.SVM->writeFile(SaveManager::Silent);  // who has put a save into the folder meanwhile is told so
  });
  // The desktop is about to log out.
  QObject::connect(&app, &QGuiApplication::commitDataRequest, gm.EXM, &ExitMain::SaveBeforeExit);
  // Or it has gone, or only a monitor.
  QObject::connect(&app, &QGuiApplication::screenRemoved, gm.SVM, &SaveManager::SaveBeforeLeaving);
  QObject::connect(gm.EXM, &ExitMain::ExitGame, &app, [] { QCoreApplication::exit(); });
  const QuitSignals quitSignals([&] {
    const bool saved = gm.EXM->SaveBeforeExit();
    if (!saved) qWarning("The game could not be saved.");
    QCoreApplication::exit(saved ? 0 : 1);
  });
  const int status = RunEventLoop(gm);
  gm.wsClient->CloseConnection();           // sends what is left of the cloud's copy
  if (!speaker.Stop()) std::_Exit(status);  // or it would never end, and all is saved
  return status;
}
