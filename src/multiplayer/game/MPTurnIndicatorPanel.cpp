#include "multiplayer/game/MPTurnIndicatorPanel.h"

#include "core/NotBuilt.h"
#include "engine/data/Text.h"
#include "play/game/GameLogic.h"
#include "play/game/GameSession.h"
#include "player/Player.h"
#include "player/PlayerLogic.h"
#include "player/PlayerRules.h"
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
