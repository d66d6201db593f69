/*
 * Declares the command that asks the player for a format or the past results; callers pass the
 * calendar type to Create and read result once the command has ended.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"

// Asks which kind of tournaments to look at.
class TournamentTypeCommand final : public TypedBaseCommand<TournamentTypeCommand> {
 public:
  enum class Result { StrokePlay, CTTH, Back, PastResults };

  static Ref<TournamentTypeCommand> Create(BaseCommand* parent, EventCalendarType eventType);

  Result result = Result::Back;

 private:
  Routine RunInternal() override;

  EventCalendarType eventType = EventCalendarType::EventCalendar;
};
