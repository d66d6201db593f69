#include "options/PlayerPrefsFixUpCommand.h"

#include "engine/files/Settings.h"

Routine PlayerPrefsFixUpCommand::RunInternal() {
  static constexpr const char* oldHandedness = "phigolf.lefthanded";
  if (!Settings::Has(oldHandedness)) co_return;
  Settings::SetInt("HANDEDNESS", Settings::Int(oldHandedness));
  Settings::Remove(oldHandedness);
  Settings::Save();
}
