#pragma once
#include <optional>
#include <vector>

#include "core/commands/BaseCommand.h"
#include "core/commands/FlowGuard.h"
#include "core/text/SteadyTime.h"

class HUDCommand;
class InFront;

// The screens in front of the HUD, the last one on top. They hide invitation banners and the chat, and close after a
// time limit in live matches.
class ScreensInFront final : public Component {
 public:
  explicit ScreensInFront(HUDCommand* hud);
  bool IsEmpty() const { return open.empty(); }
  static bool HasShotTimerExpired();
  static double SecondsForPage();  // countdown of a page; in the player's own turn it leaves time for the shot
  static bool HasTimeForPage();
  // Waits for a purchase in progress before a page's countdown closes the page, but only for a limited time and never
  // into the time for the player's shot.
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
  double timeWithoutClock = 0;  // seconds that the other players have been held up
};

// Keeps a place in front of the HUD while this object lives. Play pauses with the first one and resumes after the last.
class InFront final : public FlowGuard {
 public:
  enum class Takes {
    All,
    Play,   // play pauses, but the HUD's panels stay: the menu and its dialogs
    Panels  // the panels are hidden, but play goes on: purchases for the current shot
  };
  // `HUDCommand::RunInFront` creates one for each screen. A flow of several screens creates one without a screen, to
  // keep play paused between them.
  explicit InFront(HUDCommand* hud, BaseCommand* screen = nullptr, Takes takes = Takes::Play);
  InFront(const InFront&) = delete;
  ~InFront();

 private:
  friend class ScreensInFront;
  const Weak<ScreensInFront> screens;
  const Weak<BaseCommand> screen;
  const Takes takes;
  const std::optional<SteadyTime> clockBefore;  // a shot clock that had already expired at the start
};
