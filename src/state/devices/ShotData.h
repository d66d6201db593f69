#pragma once
#include <cstdint>

// One swing as a device measured it. All zero stands for no swing.
struct ShotData {
  float startTime = 0;                               // real time at the trigger
  float speedTime = 0, spinTime = 0, totalTime = 0;  // seconds that the measurements took
  float totalSpeedMPH = 0;
  float vertAngle = 0, horzAngle = 0;  // degrees
  float speedConfidence = 0;
  float backSpin = 0, sideSpin = 0;  // turns a minute
  float spinConfidence = 0;
  std::int32_t frameRate = 0;
  bool isPutting = false;  // the server then gets no spin
  float swingTempo = 0;
};
