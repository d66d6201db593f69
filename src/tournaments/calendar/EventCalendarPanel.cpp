/*
 * Fills the texts of the chooser from the calendar type: brackets and ReadyGo get their own back
 * label and ask for a format, while the other types share the calendar's label and ask for a
 * tournament.
 */
#include "tournaments/calendar/EventCalendarPanel.h"

#include "core/strings/StringTable.h"

using StringTable::GetString;

PANEL(CreateEventCalendarPanel, EventCalendarPanel, "EventCalendarPanel", BaseWidth)

void EventCalendarPanel::Init(EventCalendarType type) {
  const char* const back = type == EventCalendarType::Bracket   ? "brackets"
                           : type == EventCalendarType::ReadyGo ? "readyGo"
                                                                : "EVENTCALENDAR";
  backLabel->SetText(GetString(back));
  const bool asksForFormat = type == EventCalendarType::Bracket || type == EventCalendarType::ReadyGo;
  categoryLabel->SetText(
      GetString(asksForFormat ? "EventCalendarPanel.selectformat" : "EventCalendarPanel.selecttournament"));
}
