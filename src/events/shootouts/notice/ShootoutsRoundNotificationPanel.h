/*
 * Declares the notification panel and the template parts it is made of. Templates state in text
 * which status a part is for and what a button does, and the code matches these texts with
 * enumerator names. The panel selects and fills the parts, while its owner handles the clicks
 * through the listener.
 */
#pragma once
#include "events/shootouts/model/ShootoutsRoundNotification.h"
#include "events/shootouts/views/ShootoutLeaderboardStatusEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

class ShootoutsRoundNotificationButton final : public TemplateParts {
 public:
  // The names are also the texts that templates use, so both must change together. A text that
  // matches none of them yields Invalid.
  NESTED_ENUM(ArchetypeType, Invalid = -1, Close, PlayNow, TryAgain, ViewResults)
  ArchetypeType GetArchetype() const { return FindEnum<ArchetypeType>(*archetype).value_or(ArchetypeType::Invalid); }

 private:
  Value<std::string> archetype{this, "archetype", ""};
};

// Part of the notification for one status, with its timer and button. <values status="Active"/>
class ShootoutsRoundNotificationCommonComponent final : public TemplateParts {
 public:
  bool Init(const ShootoutsRoundNotification& notice);  // shown if its status matches; returns whether it does
  // Meant for a part whose `Init` returned true, since it sets up the footer for the notice's
  // status.
  void ShowFooter(const ShootoutsRoundNotification& notice);

  // Public because the panel adds its own handler for the end of the countdown.
  Part<TimerLabel> roundTimer{this, "roundTimer"};

 private:
  Value<std::string> status{this, "status", ""};
  Part<GameObject> footer{this, "footer"};
  Part<Label> round{this, "round"};
  Part<Label> buttonLabel{this, "buttonLabel"};
};

class ShootoutsRoundNotificationPanel final : public BasePanel {
 public:
  void Init(const ShootoutsRoundNotification& notice);
  Ref<ClickListener> CreateClickListener() const;

 private:
  // `round` fills the round number in the text for `status`.
  void ShowAction(ShootoutsRoundNotification::Status status, std::int32_t round);

  Part<Label> header{this, "header"};
  Part<Label> title{this, "title"};
  Part<Label> subTitle{this, "subTitle"};
  Part<Label> notAllHoles{this, "notAllHoles"};  // explains why a player with a good rank is out
  Part<Label> action{this, "action"};
  Part<ShootoutLeaderboardStatusEntry> leaderboardStatus{this, "leaderboardStatus"};
  PartList<ShootoutsRoundNotificationCommonComponent> components{this, "components"};
  PartList<ShootoutsRoundNotificationButton> buttons{this, "noticeButtons"};
};

Ref<ShootoutsRoundNotificationPanel> CreateShootoutsRoundNotificationPanel();
