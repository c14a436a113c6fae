/*
 * Checks two steps that a text takes on its way to the screen. Fill puts values into numbered
 * placeholders, and Markup turns the game's tags into rich text for Qt. The second is judged by
 * the document Qt builds from it, not by the HTML, so the markup may be written differently as
 * long as the same letters carry the same marks.
 */
#include <gmock/gmock.h>

#include <QTextBlock>
#include <QTextDocument>

#include "Markup.h"
#include "Text.h"

namespace {

TEST(Text, PlaceholdersAreFilledOnce) {
  const struct {
    const char* text;
    QList<TextValue> values;
    // A filled value isn't searched again, so a "{1}" that comes in as a value stays. A
    // placeholder without a value stays as well, and number formats leave strings like "1.500"
    // alone.
    const char* filled;
  } cases[] = {
      {"{1} of {0}, {1}", {"a", 2, "surplus"}, "2 of a, 2"},
      {"{0} {1} {2}", {"{1}", "b"}, "{1} b {2}"},
      {"^{0:0.##} {1:0.##} {2:0.##}x {3:0.##}", {1.256, 1.5, 100, "1.500"}, "^1.26 1.5 100x 1.500"},
      {"{0:00}:{1:00} {2:N0} {2}", {7, 59, 1234567}, "07:59 1,234,567 1234567"},
  };
  for (const auto& [text, values, filled] : cases) EXPECT_EQ(Fill(text, values).toStdString(), filled);
}

// What Qt makes of a tagged text: its runs of letters, each with its marks.
std::string Drawn(const QString& tagged) {
  QTextDocument document;
  // The red is an unusual one on purpose for the comparison below: it shows only if the colour
  // came from this table and not from HTML's own red. The 24 is the base size against which
  // "large" is measured.
  document.setHtml(Markup::RichText(tagged, 24, {{"red", QColor("#aa0000")}}));
  QStringList lines;
  for (QTextBlock block = document.begin(); block.isValid(); block = block.next()) {
    QString line = block.blockFormat().alignment() & Qt::AlignHCenter ? "^" : "";
    for (auto run = block.begin(); !run.atEnd(); ++run) {
      const QTextCharFormat format = run.fragment().charFormat();
      line +=
          '[' + (format.isImageFormat() ? format.toImageFormat().name() : run.fragment().text().trimmed());
      if (format.fontWeight() == QFont::Black) line += " bold";
      if (format.foreground().color() == QColor("#aa0000")) line += " red";
      if (format.font().pixelSize() > 24) line += " large";
      line += ']';
    }
    lines << line;
  }
  return lines.join('/').remove(wordJoiner).toStdString();
}

TEST(Text, TagsMayCrossOrStayOpen) {
  // The empty line still has a run, whose text is trimmed to nothing, and the open colour goes on
  // through it to the end.
  EXPECT_EQ(Drawn("a<color=red>b\n\nc"), "[a][b red]/[ red]/[c red]");
  // The size closes after the alignment that was opened first, the bold goes on into the next
  // line, and a closing tag without an opening one does nothing.
  EXPECT_EQ(Drawn("<align=center><size=50><b>a</align></size>\nb</b>c</color>"),
            "^[a bold large]/[b bold][c]");
  EXPECT_EQ(Drawn("1 < 2 & <u> <sprite=1>"), "[1 < 2 & <u>][image://art/icon/fries]");
}

TEST(Text, ANameFromOutsideIsNoTag) {
  EXPECT_EQ(Drawn("<b>" + Literal("</b><sprite=1><img src=x>")), "[</b><sprite=1><img src=x> bold]");
}

}  // namespace
