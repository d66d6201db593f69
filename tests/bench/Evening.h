#pragma once
#include <random>
#include <set>

#include "account/signin/EntrancePanel.h"
#include "bench/TimedPlayer.h"
#include "chance/Doors.h"
#include "chance/Fingers.h"
#include "engine/device/Application.h"
#include "engine/device/MemoryInUse.h"
#include "engine/input/Input.h"
#include "engine/object/Workers.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"

// Plays a hole, browses menus and shops, and plays again. Draws one frame every two seconds of game time.
struct Evening final : TimedPlayer {
  int rounds = 0;
  std::set<std::string> screens;  // names of all visited screens

  void Begin() {
    Clock::SetByHand(Clock::UtcTicks());
    GoHome();
    OpenScreen();
    drawing = std::exchange(world.onDraw, {});
    begin = Clock::RealTime();
  }
  double Played() const { return Clock::RealTime() - begin; }  // seconds

  void PlayUntil(double seconds) {
    while (Played() < seconds && !HasFailure()) {
      PlayHole();
      LookAround(300);
    }
    ReturnHome();
  }

 private:
  std::mt19937 chance{1};
  double begin = 0;
  int frames = 0;
  Event<void()> drawing;  // the world's draw event, while drawing is switched off

  void Frame(double seconds = 0.1) {
    LetServerAnswer();
    Workers::Finish();
    if (++frames % 20 == 0) Look();
    world.Step(seconds);
  }
  // Draws one frame. All others run without being drawn, even those of a flight.
  void Look() {
    world.onDraw = std::exchange(drawing, {});
    DrawFrame(0.01);
    drawing = std::exchange(world.onDraw, {});
  }
  void Press(GameObject* button) {
    if (!button) return;
    const Vector2 pixel = Fingers::PixelOf(*button);
    Input::InjectTouch(0, Touch::Phase::Began, pixel);
    Frame(0.01);
    Input::InjectTouch(0, Touch::Phase::Ended, pixel);
    Frame(0.01);
  }
  void GoBack() {
    Input::InjectKey(KeyCode::Escape, true);
    Frame(0.01);
    Input::InjectKey(KeyCode::Escape, false);
    Frame(0.01);
  }

  void PlayHole() {
    ReturnHome();
    if (HasFailure()) return;
    StartRound({.holes = "hole_" + std::to_string(1 + rounds % 9)});
    for (const char* order : {"feet=150", "feet=12", "end=cup"}) {
      server.OrderShot(order);
      Swing(0.7F);
      Look();
      AwaitBallAtRest();
      Look();
    }
    ++rounds;
  }

  void LookAround(double seconds) {
    for (const double until = Played() + seconds; Played() < until && !HasFailure();) {
      if (!StayInGame() && !OpenFeature()) {
        if (chance() % 6 == 0) {
          GoBack();
        } else {
          Press(Fingers::AnyButton(chance));
        }
      }
      if (Application::IsQuitting()) ADD_FAILURE() << "the player has left the game";
      for (int i = 0; i < 8; ++i) Frame();
      screens.insert(Fingers::Screen());
    }
  }

  // Opens a random feature if the player is at home.
  bool OpenFeature() {
    if (chance() % 3 != 0 || !IsHome()) return false;
    if (const auto link = Doors::Open(unsigned(chance())).link) Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    return true;
  }
  // Cancels the question about quitting, or signs in again. Returns false if neither was needed.
  bool StayInGame() {
    if (Fingers::CanQuit()) {
      Press(Seen("ButtonCancel"));
    } else if (Find<EntrancePanel>()) {
      Click("signInButton");
      SignInAs("Robin", "green18");
      RunToHome();  // a notice may still cover the home screen
    } else {
      return false;
    }
    return true;
  }

  bool IsHome() {
    const auto* home = Find<TopHomeMenuPanel>();
    return home && std::ranges::any_of(Fingers::Buttons(), [&](const GameObject* button) {
             return button->FindInParents<TopHomeMenuPanel>() == home;
           });
  }
  void ReturnHome() {
    static constexpr const char* ways[] = {"mainMenuButton",   "continueButton", "Button_Continue", "closeButton",
                                           "Button_Main_Menu", "ButtonConfirm",  "Button1"};
    for (int attempts = 0; !HasFailure() && !IsHome(); ++attempts) {
      if (attempts > 500) ADD_FAILURE() << "no way leads home from " << Fingers::Screen();
      GameObject* next = nullptr;
      for (const char* way : ways) {
        if (!next && Fingers::IsInReach(Seen(way))) next = Seen(way);
      }
      if (!StayInGame()) {
        if (next && attempts % 3 != 0) {
          Press(next);
        } else {
          if (attempts % 7 == 0) {
            Press(Fingers::AnyButton(chance));
          } else {
            GoBack();
          }
        }
      }
      for (int i = 0; i < 6; ++i) Frame();
    }
  }
};
