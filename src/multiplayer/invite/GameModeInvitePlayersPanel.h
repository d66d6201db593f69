#pragma once
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/layout/Grid.h"
#include "multiplayer/cards/GameModePlayerInfoEntry.h"
#include "multiplayer/invite/GameModeInviteeEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A list of players to invite with a search above it, and the profile card of one of them.
class GameModeInvitePlayersPanel final : public BasePanel {
 public:
  void InitFriends(const std::vector<ActorData>& actors);  // shows players who are online, except the signed-in one
  void InitSearch();
  void ClearEntries();
  Ref<ClickListener> CreateClickListener();  // Return in the search counts as a click on its button.
  std::vector<GameObject*> AllInvitees() const;

  std::string SearchText() const { return inputSearch->Value(); }
  bool CanSearch() const;  // the search text is long enough
  void ClearSearch() { inputSearch->SetValue(""); }
  void NoResults() { noSearchResultsLabel->gameObject->SetActive(true); }

  void ShowPlayerProfile(const GetProfileResponse& profile) { playerInfoEntry->Init(profile); }
  void ShowPlayerInfo();
  bool HidePlayerInfo();  // returns whether it was shown

  Ref<GameModePlayerInfoEntry> playerInfoEntry;
  Part<Button> buttonClose{this, "buttonClose"};
  Part<Button> buttonClearSearch{this, "buttonClearSearch"};
  Part<Button> buttonSearch{this, "buttonSearch"};

 private:
  void Created() override;

  Part<GameModeInviteeEntry> playerEntryPrefab{this, "playerEntryPrefab"};
  Part<GameModePlayerInfoEntry> playerInfoPrefab{this, "playerInfoPrefab"};
  Part<GameObject> playerInfoLocator{this, "playerInfoLocator"};
  Part<GameObject> searchSection{this, "searchSection"};
  Part<TextInput> inputSearch{this, "inputSearch"};
  Part<Label> noSearchResultsLabel{this, "noSearchResultsLabel"};
  Part<GameObject> inviteesGrid{this, "inviteesGrid"};

  Ref<ClickListener> clickListener;  // latest result of CreateClickListener()
  std::vector<Ref<GameModeInviteeEntry>> entries;
  bool showsPlayerInfo = false;
};

Ref<GameModeInvitePlayersPanel> CreateGameModeInvitePlayersPanel();
