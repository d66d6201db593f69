#pragma once

// Reminds guests to save their account, after games at certain levels. The home screen shows the reminder.
namespace SaveAccountReminder {
constexpr bool IsDueAtLevel(int level) { return level == 4 || level == 7 || (level >= 11 && level % 3 == 1); }
void DisplaySavePrompt();  // at most once for each level
}  // namespace SaveAccountReminder
