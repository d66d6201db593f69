#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"

class BasePanel;

// Lists the past tournaments of one kind. Each row opens its tournament's ranking or bracket.
class TournamentPastResultsCommand final : public TypedBaseCommand<TournamentPastResultsCommand> {
 public:
  static Ref<TournamentPastResultsCommand> Create(BaseCommand* parent, EventCalendarType eventType);
  static Routine ShowInPlaceOf(Ref<BasePanel> panel, Ref<BaseCommand> parent, EventCalendarType eventType);

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Ref<BaseCommand> CreateList();

  EventCalendarType eventType = EventCalendarType::EventCalendar;
};
