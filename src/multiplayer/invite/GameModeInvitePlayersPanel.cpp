/*
 * Keeps the rows in `entries` in step with the grid: each fill destroys the old rows, then adds
 * one for each player who passes the filter. A click listener covers just the rows present when it
 * is created, so a new one is needed after the rows change. The latest one is kept so that
 * submitting the search text can act as a click on the search button.
 */
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"

#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "state/player/PlayerRules.h"

PANEL(CreateGameModeInvitePlayersPanel, GameModeInvitePlayersPanel, "GameModesMobile/GameModeMobileInvitePlayersPanel",
      BaseWidth)

void GameModeInvitePlayersPanel::Created() {
  noSearchResultsLabel->gameObject->SetActive(false);
  playerInfoEntry = Instantiate(playerInfoPrefab, playerInfoLocator);
  inputSearch->onTap.Add(this, [this](TextInput*) { ClearSearch(); });
  inputSearch->onSubmit.Add(this, [this](TextInput*) {
    // Return does nothing while the button is disabled, or before CreateClickListener() has been
    // called for the first time.
    if (clickListener && buttonSearch->IsEnabled()) clickListener->FakeClick(buttonSearch->gameObject);
  });
}

void GameModeInvitePlayersPanel::InitFriends(const std::vector<ActorData>& actors) {
  ClearEntries();
  for (const ActorData& actor : actors) {
    if (PlayerLogic::PlayerIsYou(actor.userId) || !actor.Has(ActorStatusFlags::Online)) continue;
    entries.push_back(Instantiate(playerEntryPrefab, inviteesGrid));
    entries.back()->Init(actor);
  }
  // An empty list and a list whose players were all filtered out end the same way. ClearEntries()
  // has hidden the label, so it never stays from an earlier fill.
  if (entries.empty()) NoResults();
}
void GameModeInvitePlayersPanel::InitSearch() {
  searchSection->SetActive(true);
  ClearEntries();
}
void GameModeInvitePlayersPanel::ClearEntries() {
  noSearchResultsLabel->gameObject->SetActive(false);
  for (const auto& entry : entries) entry->gameObject->Destroy();
  entries.clear();
}

Ref<ClickListener> GameModeInvitePlayersPanel::CreateClickListener() {
  clickListener = ListenTo(buttonClose, buttonClearSearch, buttonSearch);
  for (const auto& entry : entries) {
    clickListener->Attach(entry->inviteButton);
    if (entry->infoButton) clickListener->Attach(entry->infoButton);
  }
  return clickListener;
}
std::vector<GameObject*> GameModeInvitePlayersPanel::AllInvitees() const {
  std::vector<GameObject*> rows;
  for (const auto& entry : entries) rows.push_back(entry->gameObject);
  return rows;
}
void GameModeInvitePlayersPanel::ShowPlayerInfo() {
  showsPlayerInfo = true;
  playerInfoEntry->TweenOn();
}
bool GameModeInvitePlayersPanel::HidePlayerInfo() {
  // Reads and clears the flag in one step, so a second call returns false and doesn't start the
  // tween again.
  if (!std::exchange(showsPlayerInfo, false)) return false;
  playerInfoEntry->TweenOff();
  return true;
}
// "ab" is too short, "abc" is enough.
bool GameModeInvitePlayersPanel::CanSearch() const { return CharacterCount(SearchText()) >= 3; }
