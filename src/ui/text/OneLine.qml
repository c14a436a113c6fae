import QtQuick
import Grelwick

// Words that never break: where the room ends they shrink, down to their `minimumPixelSize`.
Words {
    wrapMode: Text.NoWrap
}
