#include "multiplayer/game/MPTurnIndicatorPanel.h"

#include "core/NotBuilt.h"
#include "engine/data/Text.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMPTurnIndicatorPanel, MPTurnIndicatorPanel, "MPTurnIndicatorPanel", FixedSize)

Routine MPTurnIndicatorPanel::Show(std::shared_ptr<Player> player) {
  nameLabel->SetText(ToUpper(player->username));
  Instantiate(profileImageTemplate, profileImageLocator)
      ->Init(player->DisplayImageUrl(), player->badgesDescriptors, true);
  if (GameLogic::HasGameSession() && GameLogic::Game().IsShootouts() && PlayerLogic::PlayerIsYou(player->userId)) {
    NotBuilt("shootouts: the round, its hole and its end in the banner that tells whose turn it is");
  }
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 1);
}
