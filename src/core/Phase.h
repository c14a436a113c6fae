#pragma once

// Where the app is. `OpeningMain` alone moves it:
//
//   Splash → Intro → Connexion → Title    the start; a linked account leads back to Title
//   Title → Connexion → Title             before a farm is entered, if the server's last word is old
//   Title → Playing                       a new game
//   Title → Loading → Loaded → Playing    a save, also the other slot's in the middle of play
//   Playing → Returning → CatchingUp → CaughtUp → Playing    an absence while the app ran
enum class Phase {
  Blank,  // the hub has only just been made
  Splash,
  Intro,
  Connexion,
  Title,
  Loading,  // the time since the save is paid
  Loaded,   // its report is shown
  Playing,
  Returning,   // the run ends and the windows close
  CatchingUp,  // the absence is paid
  CaughtUp,    // its report is shown
};
