/*
 * Leads the player through the winners' circle: load the menu textures, show the introduction if
 * the event is new, then the event's screen. Each step can end the command early, and result stays
 * Back unless the texture pack is missing or the player goes on to the shot.
 */
#include "events/circle/WinnersCircleCommand.h"

#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "data/LoadAssetsCommand.h"
#include "engine/files/Settings.h"
#include "events/circle/WinnersCircleEventCommand.h"
#include "events/circle/WinnersCircleInfographicCommand.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/circle/WinnersCirclePackAssetConfig.h"
#include "menu/header/HeaderEntry.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/records/WinnersCircleEvent.h"

Routine WinnersCircleCommand::RunInternal() {
  // The helpers below use the current event without testing it, so this comes first.
  if (!WinnersCircleLogic::CurrentWinnersCircleEvent()) co_return;
  HeaderEntry::ShowNone(this);
  if (!co_await LoadMenuTextures()) co_return;
  if (IsNewToPlayer()) {
    const auto introduction = co_await Call(WinnersCircleInfographicCommand::Create(this));
    // The id is stored by now, so a player who leaves here won't see the introduction to this
    // event next time.
    if (introduction->result != WinnersCircleInfographicCommand::CommandResult::Continue) co_return;
  }
  const auto screen = co_await Call(WinnersCircleEventCommand::Create(this));
  if (screen->result == WinnersCircleEventCommand::CommandResult::PlayShot) result = CommandResult::PlayShot;
}

// These textures are the same for every event, and are kept.
RoutineOf<bool> WinnersCircleCommand::LoadMenuTextures() {
  if (WinnersCircleLogic::CurrentWinnersCircleEvent()->menuTexturesBundle) co_return true;
  const auto* pack = WinnersCirclePackAssetConfig::Instance().FindByName("menu");
  if (!pack) {
    result = CommandResult::BundleError;
    co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("error.header.assetError"),
                                             StringTable::GetString("error.text.errorCannotConnectToServer")));
    co_return false;
  }
  const auto assets = LoadAssetsCommand::Create(this);
  assets->importance = Importance::Declinable;
  assets->Add(pack->asset);
  co_await assets->RunAndWait();
  // A share is taken before assets is destroyed, so the event can keep the bundle.
  const auto textures = assets->ShareBundle(pack->asset);
  // Fetched again because the list may have changed during the wait.
  auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  if (event) event->menuTexturesBundle = textures;
  assets->Destroy();
  co_return (event && textures);
}

bool WinnersCircleCommand::IsNewToPlayer() {
  const std::string& id = WinnersCircleLogic::CurrentWinnersCircleEvent()->id;
  // Only the last id is kept: after events A and B, opening A again counts as new. The call also
  // stores the id, so a second one for the same event returns false.
  if (Settings::Text(PlayerPrefsKey::WinnersCircle) == id) return false;
  Settings::SetText(PlayerPrefsKey::WinnersCircle, id);
  return true;
}
