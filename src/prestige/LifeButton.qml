import QtQuick
import Grelwick

// Begins another life, or goes on with this one as another class. After a late beginning, and after a fall in the
// portal, it is locked for a while.
PushButton {
    opacity: lock.requirement || !refusal ? 1 : 0.55 // or its words would shine through the lock

    LockCover {
        id: lock

        visible: requirement
        color: Theme.faded
        requirement: Game.BGO.ClassSwitchLocked
    }
}
