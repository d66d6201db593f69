#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessage.h"
#include "ui/BasePanel.h"

// Where the ball lies, and how near the flagstick, is what the player wants to see now. A banner that would cover one
// of them stands further down, or beside them.
void KeepClearOfBallAndPin(Widget& banner);

// One message over the course: the banner of a shot, or a plain line. Great scores get applause.
class ShotMessagePanel final : public BasePanel {
 public:
  // Both end once the message has stood there long enough; a line stands `timerOverride` seconds if that is above 0.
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

// Stands beside the banners when a lost ball has turned up again.
class LostBallFoundMessagePanel final : public BasePanel {};

Ref<ShotMessagePanel> CreateShotMessagePanel();
Ref<LostBallFoundMessagePanel> CreateLostBallFoundMessagePanel();
