/*
 * Decides after a game whether a guest is due a reminder, and then only sets a flag in
 * PlayerLogic.
 */
#include "play/hud/end/SaveAccountReminder.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

void SaveAccountReminder::DisplaySavePrompt() {
  const auto& prompt = MobileConfigRepository::Vars().saveAccountPrompt;
  if (!PlayerLogic::UnBindedPlayer() || !prompt || !prompt->displayAfterScorecard) return;
  const int level = PlayerLogic::CurrentPlayer()->level;
  // Due levels are 4, 7, 13, 16 and so on: 10 is below 11, and 11 % 3 is 2.
  if (!IsDueAtLevel(level) || level == Settings::Int(PlayerPrefsKey::DisplaySavePromptLevel)) return;
  PlayerLogic::SetDisplaySavePrompt(true);
  Settings::SetInt(PlayerPrefsKey::DisplaySavePromptLevel, level);
}
