#include <QGuiApplication>
#include <QQmlApplicationEngine>

#include "Game.h"

int main(int argc, char** argv) {
  QGuiApplication app(argc, argv);
  GameManager gm;
  QQmlApplicationEngine engine;
  ShowGame(engine, gm);
  engine.load(QUrl("qrc:/Grelwick/Main.qml"));
  return engine.rootObjects().isEmpty() ? 1 : app.exec();
}
