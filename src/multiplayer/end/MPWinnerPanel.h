#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/end/MPWinnerShootoutsEntry.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"
#include "ui/BasePanel.h"

class ClickListener;
struct Player;

// The end of a game of two: both players, their scores, and what the winner gets.
class MPWinnerPanel final : public BasePanel {
 public:
  // Returns false if one of the two players is unknown. The panel then stays empty.
  bool Init(const MPEndGameResult& result, const std::vector<std::shared_ptr<Player>>& players);
  Ref<ClickListener> CreateClickListener() const;

 private:
  void FillSide(std::size_t side, const Player& player, const std::string& score);
  void ShowWhoHasWon(const MPEndGameResult& result);
  void ShowPrizes(const MPEndGameResult& result);
  void ShowCoinRoom();

  // First the winner's, then the other player's
  PartList<GameObject> profileImageLocators{this, "profileImageLocators"};
  PartList<Label> names{this, "names"};
  PartList<Label> tiers{this, "tiers"};
  PartList<Label> avg{this, "avg"};
  PartList<Label> gameScores{this, "gameScores"};
  PartList<Label> tieBreakerLabel{this, "tieBreakerLabel"};
  PartList<TextureWidget> flags{this, "flags"};

  // The headline stands on the winner's side, and between the two when they have tied.
  PartList<GameObject> winnerMarks{this, "winnerMarks"};
  PartList<Label> winnerLabel{this, "winnerLabel"};
  Part<GameObject> tieParent{this, "tieParent"};
  Part<Label> decisionLabel{this, "decisionLabel"};
  Part<GameObject> coinPrizeGameObject{this, "coinPrizeGameObject"};
  Part<Label> coinPrizeLabel{this, "coinPrizeLabel"};
  Part<GameObject> creditsPrizeGameObject{this, "creditsPrizeGameObject"};
  Part<Label> creditsPrizeLabel{this, "creditsPrizeLabel"};
  Part<GameObject> turfWarGameObject{this, "turfWarGameObject"};
  Part<Label> turfWarLabel{this, "turfWarLabel"};
  Part<Label> coinGameRoomLabel{this, "coinGameRoomLabel"};
  Part<TextureWidget> coinGameSponsorTexture{this, "coinGameSponsorTexture"};
  Part<ProfileImageAndBadgesEntry> profileImageTemplate{this, "profileImageTemplate"};
  Part<MPWinnerShootoutsEntry> winnerShootoutsEntry{this, "winnerShootoutsEntry"};
  Part<Button> continueButton{this, "continueButton"};
};

Ref<MPWinnerPanel> CreateMPWinnerPanel2P();
