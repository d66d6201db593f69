#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessage.h"
#include "ui/BasePanel.h"

// Moves a banner that would cover the ball or the flagstick further down, or to the side.
void KeepClearOfBallAndPin(Widget& banner);

// One message over the course: the banner of a shot, or a plain line. Great scores get applause.
class ShotMessagePanel final : public BasePanel {
 public:
  // Both return when the message has been shown long enough: `timerOverride` seconds if positive, or else
  // `secondsOnScreen`.
  Routine ShowNormalMessage(ShotMessage message);
  Routine ShowNormalMessage(std::string message, float timerOverride = -1);

 private:
  void Celebrate(ShotMessage::Celebration celebration);
  ShotFeedbackEntry* EntryTemplateFor(ShotMessage::MessageType type) const;

  Part<Label> messageLabel{this, "messageLabel"};
  Part<TweenAlpha> alphaTween{this, "alphaTween"};  // of the plain line
  Part<ShotFeedbackEntry> badEntryTemplate{this, "shotMessageBadEntryTemplate"};
  Part<ShotFeedbackEntry> neutralEntryTemplate{this, "shotMessageNeutralEntryTemplate"};
  Part<ShotFeedbackEntry> goodEntryTemplate{this, "shotMessageGoodEntryTemplate"};
  Part<ShotFeedbackEntry> specialGoodEntryTemplate{this, "shotMessageSpecialGoodEntryTemplate"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 2.5F};
};

// Shown with the banners if a lost ball has been found.
class LostBallFoundMessagePanel final : public BasePanel {};

Ref<ShotMessagePanel> CreateShotMessagePanel();
Ref<LostBallFoundMessagePanel> CreateLostBallFoundMessagePanel();
