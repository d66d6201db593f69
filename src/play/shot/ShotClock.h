#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class BaseCommand;
class HUDCommand;
class SendTurnCommand;

// Counts down the time for a shot, in tournaments and multiplayer games. The deadline is in the game session.
class ShotClock final : public Component {
 public:
  void Start(BaseCommand* command, HUDCommand* shownIn);  // runs out at once when the game has no deadline
  void Stop();
  bool HasRunOut() const { return hasRunOut; }

  // Raised when the time is up, the command isn't suspended, and no request that may end the turn is under way. The
  // server then gets a report, and its event decides how the game goes on.
  Event<void()> onRunOut;

 private:
  Routine CountDown();

  Weak<BaseCommand> shot;
  Weak<HUDCommand> hud;
  Ref<Run> countdown;
  Ref<SendTurnCommand> report;  // tells the server that the time is up
  bool hasRunOut = false;
};
