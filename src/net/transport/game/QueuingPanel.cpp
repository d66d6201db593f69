/*
 * Fills the queue panel's fixed texts once on creation, while its owner updates the time through
 * ShowTime.
 */
#include "net/transport/game/QueuingPanel.h"

#include <cmath>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

PANEL(CreateQueuingPanel, QueuingPanel, "QueuingPanel", FixedSize)

void QueuingPanel::Created() {
  headerLabel->SetText(StringTable::GetExpandedString("QueuingPanel.header"));
  descriptionLabel->SetText(StringTable::GetExpandedString("QueuingPanel.description"));
  unitsLabel->SetText(StringTable::GetExpandedString("QueuingPanel.units"));
}

// Rounds up, so 59.2 shows as 60 and zero appears only at the end.
void QueuingPanel::ShowTime(double seconds) { timeLabel->SetText(ToText(int(std::ceil(seconds)), "D2")); }
