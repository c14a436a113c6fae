import QtQuick

// The time of a small scene whose every movement is a formula of it.
NumberAnimation {
    id: watch

    property real t  // seconds
    property real seconds: 1e6  // after which nothing moves

    // From 0 to 1 while the time goes from `start` to `end`.
    function between(start: real, end: real): real {
        return Math.max(0, Math.min(1, (t - start) / (end - start)));
    }

    target: watch
    property: "t"
    from: 0
    to: seconds
    duration: 1000 * seconds
    running: true
}
