#inc SessionLogic MobileConfigRepository Settings PlayerPrefsKey Player PlayerRules

void SaveAccountReminder::DisplaySavePrompt() {
  const auto& prompt = MobileConfigRepository::Vars().saveAccountPrompt;
  if (!PlayerLogic::UnBindedPlayer() || !prompt || !prompt->displayAfterScorecard) return;
  const int level = SessionLogic::ActivePlayer()->level;
  if (!IsDueAtLevel(level) || level == Settings::Int(PlayerPrefsKey::DisplaySavePromptLevel)) return;
  PlayerLogic::SetDisplaySavePrompt(true);
  Settings::SetInt(PlayerPrefsKey::DisplaySavePromptLevel, level);
}
