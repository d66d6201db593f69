#pragma once

// After a game, at some of their levels, a guest is reminded to save the account. Home shows the reminder.
namespace SaveAccountReminder {
constexpr bool IsDueAtLevel(int level) { return level == 4 || level == 7 || (level >= 11 && level % 3 == 1); }
void DisplaySavePrompt();  // at most once for each level
}  // namespace SaveAccountReminder
