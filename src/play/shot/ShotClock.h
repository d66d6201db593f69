#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class BaseCommand;
class HUDCommand;
class SendTurnCommand;

// The time that the player has for a shot, in tournaments and in games with others. The game has its deadline.
class ShotClock final : public Component {
 public:
  void Start(BaseCommand* command, HUDCommand* shownIn);  // runs out at once when the game has no deadline
  void Stop();
  bool HasRunOut() const { return hasRunOut; }

  // As soon as the command isn't suspended, and no answer to what may have ended the turn is awaited. The server is
  // told next, and answers with an event, which decides what follows.
  Event<void()> onRunOut;

 private:
  Routine CountDown();

  Weak<BaseCommand> shot;
  Weak<HUDCommand> hud;
  Ref<Run> countdown;
  Ref<SendTurnCommand> report;  // that it has run out
  bool hasRunOut = false;
};
