/*
 * Declares the command that reports a settled wager and the panel it uses. The command holds the
 * result and decides what is said; the panel only displays texts and the coin.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "net/records/HitBallData.h"
#include "ui/BasePanel.h"

// Tells what a wager on a hole-in-one has brought.
class HoleInOneChallengeMessageCommand final : public TypedBaseCommand<HoleInOneChallengeMessageCommand> {
 public:
  static Ref<HoleInOneChallengeMessageCommand> Create(BaseCommand* parent, const HioChallengeResult& challengeResult);

 private:
  Routine RunInternal() override;

  // A copy, so the command doesn't depend on the caller's result while it runs.
  HioChallengeResult challengeResult;
};

class HoleInOneMessagePanel final : public BasePanel {
 public:
  void ShowCoin(bool withParticles);
  Routine ShowMessage(std::string message);

 private:
  Part<Widget> banner{this, "banner"};
  Part<GameObject> coinTemplate{this, "coinTemplate"};
  Part<Label> messageLabel{this, "messageLabel"};
  Part<TweenScale> tweenScale{this, "tweenScale"};
  Part<TweenAlpha> tweenAlpha{this, "tweenAlpha"};
  // Counts for each message, so with 2.5 a win stays for about five seconds.
  Value<float> secondsOnScreen{this, "secondsOnScreen", 2.5F};
};

Ref<HoleInOneMessagePanel> CreateHoleInOneMessagePanel();
