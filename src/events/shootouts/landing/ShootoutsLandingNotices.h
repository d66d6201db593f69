#pragma once
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

// A notice about the shootout, which the player can only read and close.
class ShootoutsNoticePanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;
  void CountDownTo(const DateTime& end);

 private:
  PartList<ShootoutsButton> buttons{this, "shootoutsButtons", Optional};
  Part<TimerLabel> timer{this, "timer", Optional};
};
Ref<ShootoutsNoticePanel> CreateShootoutsLandingWaitRoomPanel();
Ref<ShootoutsNoticePanel> CreateShootoutsLandingTiebreakerPanel();
Ref<ShootoutsNoticePanel> CreateShootoutsLandingWelcomePanel();

class ShootoutsNoticeCommand : public ShootoutsBaseCommand {
 protected:
  Routine ShowUntil(Ref<ShootoutsNoticePanel> notice, ShootoutsButton::ArchetypeType close);
  void Cleanup() override;

  Ref<ShootoutsNoticePanel> panel;
};

// Shown to players whose shootout hasn't started yet.
class ShootoutsLandingWaitRoomCommand final : public ShootoutsNoticeCommand {
 public:
  bool ShouldRun() override { return IsPreview(); }

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;
  bool IsPreview() const;

  Ref<ShootoutsWatch> watch;
};

// Explains how ties are decided
class ShootoutsLandingTiebreakerCommand final : public ShootoutsNoticeCommand {
 private:
  Routine RunShootoutsCommand() override;
};

// Welcomes players who have just joined. Currently switched off.
class ShootoutsLandingWelcomeCommand final : public ShootoutsNoticeCommand {
 public:
  bool ShouldRun() override { return false; }

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};
