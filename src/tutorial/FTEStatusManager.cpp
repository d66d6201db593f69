#include "tutorial/FTEStatusManager.h"

#include "core/session/SessionLogic.h"

bool FTEStatusManager::IsFTEComplete() {
  const auto& player = SessionLogic::ActivePlayer();
  return player && (player->mobileFteStatus == MobileFTEStatus::Completed ||
                    player->mobileFteStatus == MobileFTEStatus::CoinsAwarded);
}
