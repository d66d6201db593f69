/*
 * Writes the countdown text of the display preview, with the singular word for exactly 1 second
 * and the plural for other numbers, 0 included.
 */
#include "options/display/ScreenResolutionPreviewPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"

PANEL(CreateScreenResolutionPreviewPanel, ScreenResolutionPreviewPanel, "Desktop/ScreenResolutionPreviewPanel",
      BaseWidth)

void ScreenResolutionPreviewPanel::ShowTimeRemaining(int seconds) {
  timeRemaining->SetText(Format(StringTable::GetExpandedString("Desktop.displaySettingsReset"),
                                {seconds, StringTable::GetExpandedString(seconds == 1 ? "second" : "seconds")}));
}
