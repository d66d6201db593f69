#include "play/shot/messages/ShotMessageCommand.h"

#include "play/aim/aimer/AimPanel.h"
#include "play/aim/aimer/AutoTapMessage.h"
#include "play/shot/ShotScene.h"
#include "play/shot/messages/PostShotLogic.h"
#include "play/shot/messages/ShotMessagePanel.h"
#include "state/game/GameLogic.h"
#include "ui/PanelLogic.h"

std::vector<ShotMessage> ShotMessageCommand::CollectMessages() {
  std::vector<ShotMessage> messages{PostShotLogic::GetLieMessage()};
  if (GameLogic::IsVelMoraGame()) {
    messages.push_back(PostShotLogic::CompletedVelMoraGame());
  } else if (PostShotLogic::PlaysHolesOut()) {
    messages.push_back(PostShotLogic::CompletedHole());
  } else if (GameLogic::IsInPracticePutting()) {
    messages.push_back(PostShotLogic::DeterminePracticePuttingMessage());
  }

  if (GameLogic::IsSkins()) {
    messages.push_back(PostShotLogic::SkinsStatusScoreMessage());
    messages.push_back(PostShotLogic::SkinsStatusSkinMessage());
  }
  if (GameLogic::IsAlternateShot()) messages.push_back(PostShotLogic::AltShotCompletedHole());
  if (GameLogic::IsMatchPlay()) messages.push_back(PostShotLogic::MatchPlayCompletedHole());

  std::erase_if(messages, [](const ShotMessage& message) { return message.IsEmptyMessage(); });
  return messages;
}

Routine ShotMessageCommand::RunInternal() {
  for (const ShotMessage& message : CollectMessages()) {
    const auto panel = Own(CreateShotMessagePanel());
    Ref<LostBallFoundMessagePanel> notice;
    if (GameLogic::IsLocalPlayerActive() && PostShotLogic::HasLostBallBeenFound())
      notice = Own(CreateLostBallFoundMessagePanel());
    co_await panel->ShowNormalMessage(message);
    panel->Destroy();
    PanelLogic::DestroyPanel(notice);
  }
}

Routine AutoTapMessageCommand::RunInternal() {
  if (AimPanel* aimer = ShotScene::FindAimPanel()) co_await aimer->autoTapMessage->ShowAutoTapMessage();
}
void AutoTapMessageCommand::Destroyed() {
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->autoTapMessage->ClearAutoTapMessage();
}
