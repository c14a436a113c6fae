#include <QGuiApplication>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQuickWindow>

#include "AudioManager.h"
#include "DesktopSignIn.h"
#include "Frames.h"
#include "OpeningMain.h"
#include "SaveFile.h"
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
  if (!gm.wsClient->serverUrl.isEmpty())
    gm.device.player = DesktopSignIn(gm.device.folder, Setting("player.name"));
  Screens screens(gm);
  gm.OPM->Launch();
  const Speaker speaker(gm.ADM->Output);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  if (screens.rootObjects().isEmpty()) return 1;

  const Frames frames(gm);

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
