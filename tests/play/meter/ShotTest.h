#pragma once
#include <gmock/gmock.h>

#include "engine/input/Input.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ScreenTest.h"

struct PlayerGameSession;
struct ShotParameters;

// A player on the tee of a practice game with a small bag, on a screen of 1334 x 750. There is no course and no server.
struct ShotTest : ScreenTest {
  ShotTest();
  ~ShotTest() override;

  void LieOnGreen(float feetToPin);  // with the putter in hand, aiming at the pin

  // Takes one frame.
  void Finger(Touch::Phase phase, const Vector2& pixel);
  void Pull(const Vector2& from, const Vector2& by);  // two frames; the finger stays down
  void Release() { Finger(Touch::Phase::Ended, finger); }
  void Pass(int frames) { Step(frames, frameTime); }

  GameObject* Named(const char* name) { return world.Root()->FindByName(name); }
  Vector2 PixelOf(const char* name);

  std::shared_ptr<GameSession> game = std::make_shared<GameSession>();
  std::shared_ptr<PlayerGameSession> session;
  std::shared_ptr<ShotParameters> shot;
  std::vector<int> meterEvents;
  double frameTime = 1 / 60.0;
  Vector2 finger{0, 0};
};
