/*
 * Chooses a message for the final hole by game type and shows it on a panel of its own for a set
 * time. The command waits until the entry has finished showing.
 */
#include "multiplayer/end/MPMessageCommand.h"

#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "state/game/GameLogic.h"
#include "ui/BasePanel.h"

class MPMessagePanel final : public BasePanel {
 public:
  // Takes the message by value, so the coroutine keeps its own copy while it is suspended.
  Routine Show(ShotMessage message);

 private:
  Part<ShotFeedbackEntry> finalHoleTemplate{this, "finalHoleTemplate"};
  Part<GameObject> finalHoleMssageParent{this, "finalHoleMssageParent"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 1.5F};
};

PANEL(CreateMPMessagePanel, MPMessagePanel, "MPMessagePanel", FixedSize)

static ShotMessage FinalHoleMessage() {
  if (GameLogic::IsMatchPlay()) return ShotMessageLogic::MatchPlayFinalHoleMessage();
  if (GameLogic::IsAlternateShot()) return ShotMessageLogic::AltShotFinalHoleMessage();
  // Skins games get a default message without content.
  return GameLogic::IsSkins() ? ShotMessage() : ShotMessageLogic::DefaultFinalHoleMessage();
}

Routine MPMessagePanel::Show(ShotMessage message) {
  const auto entry = Instantiate(finalHoleTemplate, finalHoleMssageParent);
  entry->Init(message);
  co_await entry->Show(secondsOnScreen);
}

Routine MPMessageCommand::RunInternal() {
  const ShotMessage message = FinalHoleMessage();
  // Checked before the panel is created, so that no empty panel appears.
  if (message.IsEmptyMessage()) co_return;
  const auto panel = Own(CreateMPMessagePanel());
  co_await panel->Show(message);
}
