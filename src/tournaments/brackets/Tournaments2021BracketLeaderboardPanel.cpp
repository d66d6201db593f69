/*
 * Shows the time left in separate labels, with minutes and seconds padded to two digits: 3 hours,
 * 5 minutes and 9 seconds become 3, 05 and 09.
 */
#include "tournaments/brackets/Tournaments2021BracketLeaderboardPanel.h"

#include "engine/data/Conversion.h"

PANEL(CreateTournaments2021BracketLeaderboardPanel, Tournaments2021BracketLeaderboardPanel,
      "Tournaments2021/Tournaments2021BracketPanel", BaseWidth)

void Tournaments2021BracketLeaderboardPanel::ShowTimeLeft(TimeSpan left) {
  for (const auto& label : endDateHoursLabels) label->SetText(ToText(left.Hours()));
  for (const auto& label : endDateMinutesLabels) label->SetText(ToText(left.Minutes(), "D2"));
  for (const auto& label : endDateSecondsLabels) label->SetText(ToText(left.Seconds(), "D2"));
}
