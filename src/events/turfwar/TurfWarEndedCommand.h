#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/events/ClubEvents.h"

// Shows the result of a turf war between the player's club and another one.
class TurfWarEndedCommand final : public TypedBaseCommand<TurfWarEndedCommand> {
 public:
  static Ref<TurfWarEndedCommand> Create(BaseCommand* parent, const TurfWarEndEvent& end);
  // Several screens receive the event, but only the first shows it. None does while a swing device is in use.
  static void ShowOnce(BaseCommand* parent, const TurfWarEndEvent& end);
  static void ShowPending(BaseCommand* parent);  // for a war that ended during a game

 private:
  Routine RunInternal() override;
  void Report(const std::string& coins) const;

  TurfWarEndEvent end;
};
