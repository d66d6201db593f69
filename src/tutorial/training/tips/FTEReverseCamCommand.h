#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/world/minimap/MinimapCommand.h"

class AimPanel;
class SwingMeterCommand;

// Hints on the first green of an ordinary round: first the view from behind the hole, then the aim, then the power. The
// hints end when the player putts, and return until the player has followed them all.
class FTEReverseCamCommand final : public TypedBaseCommand<FTEReverseCamCommand> {
 public:
  // `map` may be null, and so may `meter` if a device measures the swing.
  static Ref<FTEReverseCamCommand> Create(BaseCommand* parent, MinimapCommand* map, SwingMeterCommand* meter,
                                          AimPanel* aimer);
  void SetFteComplete();  // the hints aren't shown again
  void EndFte();

 private:
  void OnRun() override;
  void OnMapNotify(MinimapCommand::Notification notification);
  void OnAimerDrag(GameObject* aimer, Vector2 by);
  void OnSwingMeterPress(GameObject* meter, bool isPressed);
  void ShowPuttPower();
  void ListenToMeter();
  void LeaveMeter();

  Weak<MinimapCommand> minimapCommand;
  Weak<SwingMeterCommand> swingMeterCommand;
  Weak<AimPanel> aimPanel;
  Ref<::Run> keysOff;
  bool isLastHint = false;
};
