import QtQuick
import Grelwick

// A heap of earth that stirs, and the potato that jumps out of it when `t` passes 0. Its place is on the ground.
Item {
    id: heap

    property int kind: 1
    property real size: 160
    property real t: 0  // seconds
    property real struck: 0  // 0 to 1: it flies off

    readonly property real risen: Math.max(0, Math.min(1, t / 0.45))

    Icon {
        x: -width / 2 + 900 * heap.struck
        y: -0.98 * height - heap.size * 0.35 * Math.sin(heap.risen * Math.PI) - 900 * heap.struck * (1.8 - heap.struck)
        width: heap.size
        art: "potato/" + heap.kind
        visible: heap.struck < 1
        transformOrigin: heap.struck > 0 ? Item.Center : Item.Bottom
        scale: Math.min(1, 1.8 * heap.risen)
        rotation: 900 * heap.struck + 3 * Math.sin(heap.t * 4)
    }
    Picture {
        x: -width / 2 + (heap.t > -0.5 && heap.t < 0 ? 4 * Math.sin(heap.t * 60) : 0)
        y: -0.7 * height
        width: heap.size * 0.8
        height: width / 3
        art: "opening/mound"
    }
}
