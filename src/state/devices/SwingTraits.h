#pragma once

// What comes with the way of swinging: by the meter on the screen, or with a real club that a device measures. Screens
// and flows ask for the thing that they need, not for the device: a new one is a row in SwingTraits.cpp.
struct SwingTraits {
  bool hasMeter = true;     // power and timing, swing type and spin are set on the screen; otherwise the swing decides
  bool choosesClub = true;  // on the screen, as the server has to know which one was swung
  bool usesGear = true;     // what the player wears or has bought changes the shot
  bool hasGolfer = true;    // one can stand on the course
  bool hasOwnFigures = false;  // the device has a panel for what it has measured
};

const SwingTraits& CurrentSwing();
