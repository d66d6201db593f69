#pragma once
#include "engine/object/Event.h"

// The swing meter's settings for one player's shot, and its events for other screens.
struct SwingMeterParameters {
  // Each notification carries exactly one flag.
  enum EventFlags : int {
    Active = 1 << 0,    // the back-swing began
    Inactive = 1 << 1,  // back at rest, without a shot
    SetPower = 1 << 2,
    StartDownSwing = 1 << 3,
    SetAccuracy = 1 << 4,           // the tap was taken and is shown
    SwingResultAnimation = 1 << 5,  // power and accuracy are final
    PracticeSwingStart = 1 << 6,    // the down-swing ran out without a tap
    PracticeSwingComplete = 1 << 7,
    SwingStart = 1 << 8,
    SwingComplete = 1 << 9,
    SwingImpact = 1 << 10,
    StartBackSwing = 1 << 11,
    StateChange = 1 << 12,
    PerfectSwing = 1 << 13,
    SwingFactor = 1 << 14,  // the speed of the meter changed
    ShowPreview = 1 << 15,  // the power of a putt preview was released
    PreviewComplete = 1 << 16,
    PreviewStart = 1 << 17,
    PreviewTrajectory = 1 << 18,
    PuttViewStart = 1 << 19,
    PuttViewEnd = 1 << 20,
    PuttViewTerminate = 1 << 21,  // asks the green view to close
    PuttViewTogglePause = 1 << 22,
  };

  Event<void(SwingMeterParameters&, int flags)> onUpdate;
  void NotifyChanges(int flags) { onUpdate.Raise(*this, flags); }

  // The widths of the zones as shares of the screen's width: "Min" at full power, "Max" at none.
  float sweetRegionMin = 0, sweetRegionMax = 0;
  float accurateRegionMin = 0, accurateRegionMax = 0;

  float swingSpeed = 0;                  // the time scale of the down-swing, in seconds
  float swingSpeedFactor = 1;            // a slow-meter boost makes it larger
  float swingPowerFactor = 0;            // what that boost adds; 0 without one
  float screenMeterWidthPercent = 0.5F;  // the meter's share of the screen's width

  bool hasNoButton = false;  // and the player knows how to swing without it
};
