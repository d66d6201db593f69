#pragma once

// Features of the current way of swinging: the meter on the screen, or a real club measured by a device. Screens check
// these traits instead of the device type, so a new device only needs a row in SwingTraits.cpp.
struct SwingTraits {
  bool hasMeter = true;     // power and timing, swing type and spin are set on the screen; otherwise the swing decides
  bool choosesClub = true;  // on the screen, as the server has to know which one was swung
  bool usesGear = true;     // what the player wears or has bought changes the shot
  bool hasGolfer = true;    // a golfer can be shown on the course
  bool hasOwnFigures = false;  // the device has a panel for what it has measured
};

const SwingTraits& CurrentSwing();
