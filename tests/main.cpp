#include <gmock/gmock.h>
#include <unistd.h>

#include <QGuiApplication>
#include <QQuickWindow>

#include "Language.h"

int main(int argc, char** argv) {
  if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  // Whatever the system speaks, the texts are English, and in the font that English gets. New versions of Qt
  // have asked for the language before `main`, so the program starts anew with it.
  if (qgetenv("LC_ALL") != "C.UTF-8" || qEnvironmentVariableIsSet("LANGUAGE")) {
    qputenv("LC_ALL", "C.UTF-8");
    qunsetenv("LANGUAGE");
    execv("/proc/self/exe", argv);
  }
  // A test's screens live too briefly for compiling their scripts to pay.
  qputenv("QV4_FORCE_INTERPRETER", "1");
  QGuiApplication app(argc, argv);
  Language english;
  app.installTranslator(&english);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  testing::InitGoogleMock(&argc, argv);
  return RUN_ALL_TESTS();
}
