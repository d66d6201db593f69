#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// What the tutorial points at on the home screen. Each stays until the player has pressed it.
template <class Tour>
class HomeMenuTour : public TypedBaseCommand<Tour> {
 private:
  Routine RunInternal() override {
    NotBuilt("the tutorial's pointers on the home screen");
    co_return;
  }
};
class FTEHomeMenuGoalsCommand final : public HomeMenuTour<FTEHomeMenuGoalsCommand> {};
class FTEHomeMenuDailyBonusCommand final : public HomeMenuTour<FTEHomeMenuDailyBonusCommand> {};
class FTEHomeMenuProfileCommand final : public HomeMenuTour<FTEHomeMenuProfileCommand> {};
