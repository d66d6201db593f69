/*
 * Declares the shootout's main screen and the tabs that switch its pages. The panel finds its
 * components through their common interface and updates them together, so a new page needs no call
 * of its own in the panel. One click listener serves the buttons and the leaderboard rows.
 */
#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/landing/ShootoutsLandingLeaderboards.h"
#include "events/shootouts/landing/ShootoutsLandingPages.h"
#include "events/shootouts/landing/ShootoutsLandingRoundsShell.h"
#include "events/shootouts/scorecard/ShootoutsLandingScorecards.h"
#include "events/shootouts/theme/ShootoutsThemeComponents.h"
#include "ui/BasePanel.h"
#include "ui/widgets/DynamicToggle.h"

// Is switched on while its page is shown. It only reflects the state; it doesn't change the mode
// itself.
class ShootoutsLandingTab final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  // Compared with the name of the mode, so it has to match the enum's spelling.
  Value<std::string> mode{this, "mode", ""};  // page that the tab opens
};

// The main screen of a shootout. All its parts are updated from one `ShootoutsLandingState`.
class ShootoutsLandingPanel final : public BasePanel {
 public:
  // Call this before the first UpdateComponents, because the prizes and rules get their data here.
  // Check the visitor afterwards for failures.
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session);
  // Finishes once the parts are updated, without waiting for the new page's tween. The returned
  // visitor tells whether a part failed.
  RoutineOf<ShootoutsComponentVisitor> UpdateComponents(ShootoutsLandingState state);
  Routine PlayPanelTweenIn();
  Routine PlayPanelTweenOut();
  Ref<ClickListener> CurrentClicks();
  void Lock(bool isLocked);  // disables the tabs while a click is handled

 private:
  std::vector<IShootoutsLandingComponent*> Components() const;

  // The first pair moves the whole panel, the second only the page, so a change of page doesn't
  // replay the panel's entrance.
  static constexpr int inTweenGroup = 10, outTweenGroup = -10, inTabTweenGroup = 20, outTabTweenGroup = -20;

  Part<PlayTween> playPanelTween{this, "playPanelTween"};
  Part<PlayTween> playTabTween{this, "playTabTween"};
  PartList<ShootoutsLandingTab> tabs{this, "tabs"};
  // The same objects as `tabs`, seen through another component: `tabs` shows the mode, while this
  // list lets Lock block clicks.
  PartList<DynamicToggle> tabToggles{this, "tabs"};
  PartList<ShootoutsButton> buttons{this, "shootoutsButtons"};
  // Most of these parts aren't called by name. They are reached through Components(), and
  // declaring them ties them to the template.
  Part<ShootoutsLandingRoundsShell> roundsShell{this, "roundsShell"};
  Part<ShootoutsLandingScorecards> scorecards{this, "scorecards"};
  Part<ShootoutsLandingComingSoon> comingSoon{this, "comingSoon"};
  Part<ShootoutsLandingDidNotPlay> didNotPlay{this, "didNotPlay"};
  Part<ShootoutsLandingPrizes> prizes{this, "prizes"};
  Part<ShootoutsLandingRules> rules{this, "rules"};
  Part<ShootoutsLandingLeaderboards> leaderboards{this, "leaderboards"};
  PartList<ShootoutsLandingActive> shootoutsLandingActive{this, "onSomePages"};
  PartList<ShootoutsThemeAssetComponent> themeAssets{this, "themeAsset", Optional};
  PartList<ShootoutsThemeColorComponent> themeColors{this, "themeColor", Optional};
  PartList<ShootoutsThemeToggleColorComponent> themeToggles{this, "themeToggle", Optional};

  // Kept for the panel's whole life, since leaderboard rows hold on to it.
  const Ref<ClickListener> clicks = New<ClickListener>();
  // Page of the last update; Invalid until the first one.
  ShootoutsLandingState::ModeType shownMode = ShootoutsLandingState::ModeType::Invalid;
};

Ref<ShootoutsLandingPanel> CreateShootoutsLandingPanel();
