import QtQuick
import Grelwick

// Words that can be read on any picture: light ones have a dark outline, dark ones a light one.
Words {
    strong: true
    color: "white"
    style: Text.Outline
    styleColor: color.hslLightness > 0.5 ? Theme.ink : Theme.paper
}
