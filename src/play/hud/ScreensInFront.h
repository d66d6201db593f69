#pragma once
#include <optional>
#include <vector>

#include "core/commands/BaseCommand.h"
#include "core/commands/FlowGuard.h"
#include "core/text/SteadyTime.h"

class HUDCommand;
class InFront;

// What lies in front of the HUD, the last one on top. While there is anything, no banner of an invitation comes, and
// the chat has no place. In a live match no screen stays for ever: the others wait.
class ScreensInFront final : public Component {
 public:
  explicit ScreensInFront(HUDCommand* hud);
  bool IsEmpty() const { return open.empty(); }
  static bool HasShotTimerExpired();
  static double SecondsForPage();  // that counts down by itself; in the player's own turn, time for the shot is left
  static bool HasTimeForPage();
  // Before the countdown of a page closes it: what is being bought there is seen to its end, as with the back key. But
  // an answer that doesn't come costs neither the player's own shot nor their place among those who wait for them.
  static Routine FinishOrder();

 private:
  friend class InFront;
  void Open(const InFront* place);
  void Close(const InFront* place);
  bool StopsPlay() const;
  void Update() override;
  bool HoldsUpOthers() const;
  bool IsTimeOver(const InFront& place) const;

  const Weak<HUDCommand> hud;
  std::vector<const InFront*> open;
  double timeWithoutClock = 0;  // in which others have been held up
};

// A place in front of the HUD. The first one stops play, and the last one gives it back.
class InFront final : public FlowGuard {
 public:
  enum class Takes {
    All,
    Play,   // the menu and its questions lie beside the board
    Panels  // a purchase belongs to the shot that it is made for
  };
  // `HUDCommand::RunInFront` makes one for each screen. A flow that acts on what its screens bring has one without.
  explicit InFront(HUDCommand* hud, BaseCommand* screen = nullptr, Takes takes = Takes::Play);
  InFront(const InFront&) = delete;
  ~InFront();

 private:
  friend class ScreensInFront;
  const Weak<ScreensInFront> screens;
  const Weak<BaseCommand> screen;
  const Takes takes;
  const std::optional<SteadyTime> clockBefore;  // had run out already
};
