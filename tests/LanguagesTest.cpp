// Holds every translation against the English texts.
#include <gmock/gmock.h>

#include <QFile>
#include <QFontMetrics>
#include <QRegularExpression>
#include <QTextLayout>

#include "Language.h"
#include "Text.h"

namespace {

// What a translation must keep: its placeholders, and the kinds of its tags.
QStringList MarksOf(const QString& text) {
  // A placeholder is taken up to its number, so {0} and {0:N0} both give {0 and the format may
  // differ. Sprites are compared whole, but other tags by name alone, which leaves a translation
  // free to change a colour or size. The lookahead keeps a tag like <br> from passing for <b>.
  static const QRegularExpression mark(R"(\{\d+|<(?:sprite[^>]*|color|size|align|line-height|[bis](?=>)))");
  QStringList marks;
  for (const QRegularExpressionMatch& match : mark.globalMatch(text)) marks << match.captured();
  // Sorted and without duplicates, as another language may reorder or repeat its marks.
  marks.sort();
  marks.removeDuplicates();
  return marks;
}

// The keys that a language leaves to English on purpose.
QByteArrayList StayEnglish(const QString& code) {
  QFile list("text/" + code + "/stays-english.txt");
  // Without such a file the list is empty and every key has to be translated.
  return list.open(QIODevice::ReadOnly) ? list.readAll().simplified().split(' ') : QByteArrayList();
}

class LanguagesTest : public testing::TestWithParam<QString> {};

TEST_P(LanguagesTest, HasEveryEnglishTextWithItsPlaceholdersAndTags) {
  const Language::Messages english = Language::Read("en"), translated = Language::Read(GetParam());
  const QByteArrayList stayEnglish = StayEnglish(GetParam());

  // Finds keys left behind after the English text was renamed or removed, in the translation and
  // in the list alike.
  for (const QByteArray& key : translated.keys() + stayEnglish)
    EXPECT_TRUE(english.contains(key)) << key.constData() << " is no English key";
  for (const auto& [key, text] : english.asKeyValueRange()) {
    // A key is either listed or translated, never both and never neither.
    if (stayEnglish.contains(key))
      EXPECT_FALSE(translated.contains(key)) << key.constData() << " was to stay English";
    else if (!translated.contains(key))
      ADD_FAILURE() << key.constData() << " is missing";
    else
      EXPECT_EQ(MarksOf(translated[key]).join(' ').toStdString(), MarksOf(text).join(' ').toStdString())
          << key.constData();
  }
}

TEST(French, KeepsItsPunctuationOnTheLine) {
  static const QRegularExpression loose(" [:;!?»]|« ");
  for (const auto& [key, text] : Language::Read("fr").asKeyValueRange())
    EXPECT_FALSE(text.contains(loose)) << key.constData() << " needs a no-break space";
}

// How a narrow panel breaks a sentence.
QString Broken(const QString& sentence) {
  QTextLayout layout(sentence);
  layout.beginLayout();
  QStringList lines;
  for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
    // Measured by a full-width character of the layout's own font, so that a line holds about
    // fifteen of them whatever the font.
    line.setLineWidth(15 * QFontMetricsF(layout.font()).horizontalAdvance(u'字'));
    // The word joiners have done their work once the lines are broken; left in, they would come
    // between the characters that the pattern looks for.
    lines << sentence.sliced(line.textStart(), line.textLength()).remove(wordJoiner);
  }
  return lines.join('|');
}

TEST(ChineseAndJapanese, LeaveNoLetterAloneAndNoNumberWithoutItsCounter) {
  // Finds a last line with a single character that isn't a digit, with or without its full stop,
  // and a number at a line's end whose counter starts the next line.
  static const QRegularExpression torn("\\|[^0-9][。！？]?$|[0-9] ?\\|[つ一-鿿]");
  // Each placeholder becomes 10, so the lines are broken with a number in them.
  static const QRegularExpression placeholder(R"(\{\d[^}]*\})");
  Language language;
  for (const int index : {5, 6}) {
    language.Choose(index);
    for (const QByteArray& key : Language::Read(Language::Codes()[index]).keys())
      for (const QString& sentence : language.translate(nullptr, key).replace(placeholder, "10").split('\n'))
        EXPECT_FALSE(Broken(sentence).contains(torn))
            << key.constData() << ": " << Broken(sentence).toStdString();
  }
  // A name is left to `Markup::Wordwise`.
  EXPECT_EQ(language.translate(nullptr, "WormsBreedingMain.CritConfTitle"), "クリティカルチャンスボーナス");
}

// Leaves out the first code and names each test after its language.
INSTANTIATE_TEST_SUITE_P(Translated, LanguagesTest, testing::ValuesIn(Language::Codes().mid(1)),
                         [](const auto& info) { return info.param.toStdString(); });

}  // namespace
