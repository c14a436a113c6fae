#include <gmock/gmock.h>

#include <QGuiApplication>
#include <QQuickWindow>

#include "Language.h"

int main(int argc, char** argv) {
  if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  // Whatever the system speaks, the texts are English, and in the font that English gets.
  for (const char* name : {"LC_ALL", "LANGUAGE"}) qputenv(name, "C.UTF-8");
  // A test's screens live too briefly for compiling their scripts to pay.
  qputenv("QV4_FORCE_INTERPRETER", "1");
  QGuiApplication app(argc, argv);
  Language english;
  app.installTranslator(&english);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  testing::InitGoogleMock(&argc, argv);
  return RUN_ALL_TESTS();
}
