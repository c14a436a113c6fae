#include <QElapsedTimer>
#include <QGuiApplication>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQuickWindow>
#include <QTimer>
#include <algorithm>

#include "AudioManager.h"
#include "OpeningMain.h"
#include "SaveFile.h"
#include "Screens.h"
#include "SettingsManager.h"
#include "Speaker.h"

namespace {

// Without a graphics card, OpenGL is computed too, at many times the work that our flat pictures need.
bool HasGraphicsCard() {
  QOffscreenSurface surface;
  surface.create();
  QOpenGLContext context;
  if (!context.create() || !context.makeCurrent(&surface)) return false;
  const QByteArray renderer = reinterpret_cast<const char*>(context.functions()->glGetString(GL_RENDERER));
  return !renderer.contains("llvmpipe") && !renderer.contains("softpipe") &&
         !renderer.contains("SwiftShader");
}

}  // namespace

int main(int argc, char** argv) {
  QGuiApplication app(argc, argv);
  app.setApplicationName("grelwick");
  if (!HasGraphicsCard()) QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);

  GameManager gm;
  if (!ReserveFolder(gm.device.folder)) {
    qWarning("Grelwick is running already.");
    return 1;
  }
  Screens screens(gm);
  gm.OPM->Launch();
  const Speaker speaker(gm.ADM->Output);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  if (screens.rootObjects().isEmpty()) return 1;

  QElapsedTimer clock;
  qint64 lastFrame = 0;
  QTimer frames;
  frames.setTimerType(Qt::PreciseTimer);
  frames.callOnTimeout([&] {
    const qint64 now = clock.nsecsElapsed();
    // A phone that slept doesn't play the time in one frame: coming back pays for it.
    gm.Advance(std::min((now - std::exchange(lastFrame, now)) / 1e9f, 0.5f));
    frames.setInterval(1000 / gm.STM->FrameRate());
  });
  clock.start();
  frames.start();

  QObject::connect(&app, &QGuiApplication::applicationStateChanged, [&](Qt::ApplicationState state) {
    if (state == Qt::ApplicationActive) {
      gm.RegainFocus();
    } else {
      gm.LoseFocus();
    }
  });
  QObject::connect(&gm, &GameManager::ExitGame, &app, [] { QCoreApplication::exit(); });
  return app.exec();
}
