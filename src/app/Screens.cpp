#include "Screens.h"

#include <QCoreApplication>
#include <QFont>
#include <QFontDatabase>
#include <QSettings>
#include <QThreadPool>
#include <QWindow>

#include "ArtProvider.h"
#include "Game.h"
#include "TranslationOneTime.h"

namespace {

// Nunito has no letters for Chinese, Japanese and Korean, and each of them writes some of the common ones in
// its own way. Windows look for their letters anew when fonts are added.
void ChooseLetters(int language) {
  const QString nunito("Nunito");
  QFont::removeSubstitutions(nunito);
  QFont::insertSubstitution(nunito, language == 6   ? "Noto Sans CJK JP"
                                    : language == 7 ? "Noto Sans CJK KR"
                                                    : "Noto Sans CJK SC");
  QFontDatabase::removeAllApplicationFonts();
  for (const char* font : {":/art/fonts/Nunito-Bold.ttf", ":/art/fonts/Nunito-Black.ttf"})
    QFontDatabase::addApplicationFont(font);
}

// Full screen belongs to the desktop and not to a farm, so the window has it again from the splash on.
void KeepFullScreen(QWindow& window, const QString& folder) {
  auto* kept = new QSettings(folder + "/window.ini", QSettings::IniFormat, &window);
  if (kept->value("fullScreen").toBool()) window.showFullScreen();
  QObject::connect(&window, &QWindow::visibilityChanged, kept, [kept](QWindow::Visibility visibility) {
    if (visibility != QWindow::Hidden && visibility != QWindow::Minimized)
      kept->setValue("fullScreen", visibility == QWindow::FullScreen);
  });
}

}  // namespace

Screens::Screens(GameManager& gm) {
  addImportPath("qrc:/");
  // Without a graphics card, Qt hands every few lines of a picture to another thread, which costs more than
  // to paint them.
  QThreadPool::globalInstance()->setMaxThreadCount(1);

  language.Choose(gm.PD.Language);
  ChooseLetters(gm.PD.Language);
  QCoreApplication::installTranslator(&language);
  connect(gm.TOT, &TranslationOneTime::chosen, this, [this](int chosen) {
    language.Choose(chosen);
    ChooseLetters(chosen);
    retranslate();
  });

  addImageProvider("art", new ArtProvider);
  ShowGame(*this, gm);
  connect(this, &Screens::objectCreated, this, [folder = gm.device.folder](QObject* made) {
    auto* window = qobject_cast<QWindow*>(made);
    if (window && !folder.isEmpty()) KeepFullScreen(*window, folder);
  });
}

Screens::~Screens() {
  QCoreApplication::removeTranslator(&language);
}
