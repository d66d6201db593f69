/*
 * Declares the panel for choosing a level and the card it makes for each section. The panel
 * creates cards and tabs from its templates, and passes phase and highlight updates on to every
 * card. Init must come before the updates, because it creates the cards and sets the minimum tier
 * they compare with the player's.
 */
#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "events/shootouts/prizes/ShootoutsPrizeLines.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

struct RiskPool;
struct ShootoutsComponentVisitor;
struct ShootoutsModel;
struct ShootoutsNavSession;

// Card of a level: its fee, prizes and rules, and the button to join.
class ShootoutsLevelCard final : public TemplateParts {
 public:
  // May stop early with the card only partly filled, so check visitor.failed afterwards.
  void Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model, const ShootoutData::Section& section);
  void UpdateComponents(bool isWaiting, const DateTime& phaseEnd);  // isWaiting: results are counted, no joining
  void UpdateHighlightedCell(const ShootoutsPrizeCell* highlightedCell) {
    shootoutsPrizeLines->UpdateComponent(highlightedCell);
  }

  // A click on the join button reads sectionId from here; the panel matches title with the
  // selected tab.
  std::string sectionId, title;

 private:
  void InitEntryFee(const ShootoutData::Section& section);
  void InitRoom(const RiskPool& room);
  void InitRound(const ShootoutData::Round& round);
  void OnTimerEnded();

  Part<Label> titleLabel{this, "titleLabel"};
  Part<ShootoutsBadgeEntry> badge{this, "levelBadge"};
  Part<Label> roundName{this, "roundName"};
  // Also written directly, to clear it and to show that the time is up.
  Part<Label> roundTimerLabel{this, "roundTimerLabel"};
  Part<TimerLabel> roundTimer{this, "roundTimer"};
  Part<Label> tournamentRules{this, "tournamentRules"};
  Part<Label> minTier{this, "minTier"};
  Part<Label> tournamentRoom{this, "tournamentRoom"};
  Part<Label> tees{this, "tees"};
  Part<Label> entryFeePerGame{this, "entryFeePerGame"}, prizePerGame{this, "prizePerGame"};
  Part<ShootoutsPrizeLines> shootoutsPrizeLines{this, "prizeLines"};

  Part<Button> joinButton{this, "joinButton"};
  // On the same object as joinButton: the Button is shown and enabled, while this one tells which
  // kind of click it was.
  Part<ShootoutsButton> shootoutsLevelSelectButton{this, "joinButton"};
  Part<GameObject> feeParent{this, "feeParent"};
  Part<Label> enterAmount{this, "enterAmount"};
  Part<GameObject> creditsIcon{this, "creditsIcon"}, coinsIcon{this, "coinsIcon"};
  // Takes the place of joinButton while results are counted.
  Part<GameObject> joinInParent{this, "joinInParent"};
  Part<TimerLabel> joinIn{this, "joinIn"};
  // Kept as a name and converted on use, since it may not be a known tier.
  std::string tierMin;
};

// The levels of a shootout, with a tab for each.
class ShootoutsLevelsPanel final : public BasePanel {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session);
  void UpdateComponents(bool isWaiting, const DateTime& phaseEnd);
  void UpdateHighlightedCell(const ShootoutsPrizeCell* highlightedCell);
  // Expects the tab's own object, whose label gives the title to select.
  void SelectTab(const GameObject* tab);
  Ref<ClickListener> CurrentClicks();

 private:
  void AddTab(const ShootoutData::Section& section);
  Routine SetLevel(std::string title);
  void ShowSelected();

  Part<GameObject> tabs{this, "tabs"};
  Part<Toggle> tabTemplate{this, "tabTemplate"};
  Part<ShootoutsLevelCard> levelCardTemplate{this, "levelCardTemplate"};
  Part<GameObject> levelCardParent{this, "levelCardParent"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<ShootoutsButton> rulesButton{this, "rulesButton"};

  // Played in reverse to hide the old card, then forwards to show the new one.
  static constexpr int showTweenGroup = 20;
  const Ref<ClickListener> clicks = New<ClickListener>();
  std::vector<Ref<ShootoutsLevelCard>> levels;
  // Changes as soon as a tab is chosen, before the old card has gone.
  std::string selectedTitle;
};

Ref<ShootoutsLevelsPanel> CreateShootoutsLevelsPanel();
