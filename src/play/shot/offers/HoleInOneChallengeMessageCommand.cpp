/*
 * Shows the result of the wager in one panel. A win takes two messages, congratulations and then
 * the details, under the same coin; otherwise only the details appear. `ShowMessage` returns after
 * its time on screen, so awaiting it keeps the messages in sequence.
 */
#include "play/shot/offers/HoleInOneChallengeMessageCommand.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "play/shot/messages/PostShotLogic.h"
#include "play/shot/messages/ShotMessagePanel.h"
#include "ui/widgets/Animated.h"

PANEL(CreateHoleInOneMessagePanel, HoleInOneMessagePanel, "HoleInOneMessagePanel", FixedSize)

Ref<HoleInOneChallengeMessageCommand> HoleInOneChallengeMessageCommand::Create(
    BaseCommand* parent, const HioChallengeResult& challengeResult) {
  const auto command = TypedBaseCommand::Create(parent);
  // Set after creation, so the command must not run before `Create` has returned.
  command->challengeResult = challengeResult;
  return command;
}

Routine HoleInOneChallengeMessageCommand::RunInternal() {
  constexpr int inTheHole = 2;  // the server's `type` of a win in the hole
  const auto panel = Own(CreateHoleInOneMessagePanel());
  if (challengeResult.hasWon) {
    panel->ShowCoin(challengeResult.type == inTheHole);
    co_await panel->ShowMessage(StringTable::GetString("congratulations"));
  }
  co_await panel->ShowMessage(PostShotLogic::HoleInOneMessage(challengeResult));
  panel->Destroy();
}

void HoleInOneMessagePanel::ShowCoin(bool withParticles) {
  PartOf<JexCoin>(Instantiate(coinTemplate, banner->gameObject))->showParticles = withParticles;
}

Routine HoleInOneMessagePanel::ShowMessage(std::string message) {
  messageLabel->SetText(ToUpper(message));
  // Both tweens restart for each message, so the second one after a win is animated like the
  // first.
  for (Tween* tween : std::initializer_list<Tween*>{tweenScale, tweenAlpha}) {
    tween->PlayForward();
    tween->ResetToBeginning();
  }
  co_await EndOfFrame();  // the banner has its size only at the end of the frame
  // Repeated for each message, because the banner's size may change with its text.
  KeepClearOfBallAndPin(*banner);
  co_await Seconds(secondsOnScreen);
}
