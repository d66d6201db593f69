/*
 * Fills the turn banner with a player's name and image, adds the shootout round where it applies,
 * and plays the animation. Show fills everything before it starts the tween, so the banner is
 * complete when it appears.
 */
#include "multiplayer/game/MPTurnIndicatorPanel.h"

#include "engine/data/Text.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"
#include "ui/tweens/PlayTweenHelper.h"

// Defined here, where the include makes ProfileImageAndBadgesEntry a complete type for creating
// and destroying the parts.
MPTurnIndicatorPanel::MPTurnIndicatorPanel() = default;
MPTurnIndicatorPanel::~MPTurnIndicatorPanel() = default;

PANEL(CreateMPTurnIndicatorPanel, MPTurnIndicatorPanel, "MPTurnIndicatorPanel", FixedSize)

// Only for the signed-in player: the opponent may be in another round, or in none.
void MPTurnIndicatorPanel::ShowShootout(const Player& player) {
  const auto shootout = GameLogic::HasGameSession() ? GameLogic::Game().inGameShootoutsNavSession : nullptr;
  const bool isOwn = shootout && PlayerLogic::PlayerIsYou(player.userId);
  // Set in both cases, so the block is also hidden when it doesn't apply.
  shootoutsParent->SetActive(isOwn);
  if (!isOwn) return;
  shootoutsRoundName->SetText(shootout->model.GetCurrentRoundName());
  // A tiebreaker hole doesn't belong to the round.
  const int hole = GameLogic::CurrentHoleIndex() + (GameLogic::IsTiebreakerHole() ? 0 : 1);
  // The index counts from 0, so index 2 is hole 3 of the round. On a tiebreaker hole at index 3
  // nothing is added, and the number stays 3.
  shootoutsRoundHole->SetText(shootout->model.GetCurrentRoundHoleString(hole));
  shootoutsRoundEnd->InitAndStartTimer(shootout->model.currentPlayablePhaseUtc);
}

Routine MPTurnIndicatorPanel::Show(std::shared_ptr<Player> player) {
  nameLabel->SetText(ToUpper(player->username));
  Instantiate(profileImageTemplate, profileImageLocator)
      ->Init(player->DisplayImageUrl(), player->badgesDescriptors, true);
  ShowShootout(*player);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 1);
}
