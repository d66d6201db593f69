/*
 * Declares the panels of the prize, ranking and help tabs and the row for a prize. The panels send
 * no requests of their own: a command creates one and passes the response to Init. Init adds rows
 * to the grid without removing earlier ones, so it should run once per panel.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "events/clash/ClashEntries.h"
#include "ui/BasePanel.h"

class ClickListener;
struct ClubEventReward;
struct CountryClubEvent;
struct GetCCEventLeaderboardResponse;
struct GetCCEventRewardsResponse;

// The prizes for clubs in a range of places.
class ClashRewardEntry final : public TemplateParts {
 public:
  // The picture may be empty; then topPrizeCount alone decides whether the club section is
  // visible.
  void Init(const ClubEventReward& reward, const std::string& prizePicture);
  // There is no way back: a highlighted row stays so until it is replaced.
  void Highlight() { highLight->SetActive(true); }

 private:
  Part<Label> standingLabel{this, "standingLabel"}, passCountLabel{this, "passCountLabel"};
  Part<Label> teeLabel{this, "teeLabel"}, flagsLabel{this, "flagsLabel"};
  Part<Label> courseBuilderLabel{this, "courseBuilderLabel"};
  Part<GameObject> passParent{this, "passParent"}, teeParent{this, "teeParent"}, flagsParent{this, "flagsParent"};
  Part<GameObject> clubParent{this, "clubParent"}, courseBuilderParent{this, "courseBuilderParent"};
  Part<GameObject> ClubIcon{this, "ClubIcon"}, highLight{this, "highLight"};
  Part<TextureWidget> RewardIcon{this, "RewardIcon"};
};

class ClashRewardsPanel final : public BasePanel {
 public:
  void Init(const GetCCEventRewardsResponse& data, const CountryClubEvent& event);

 private:
  Part<Table> grid{this, "grid"};
  // Copied into the grid once for each reward in the response.
  Part<ClashRewardEntry> entryPrefab{this, "entryPrefab"};
  Part<Label> positionLabel{this, "positionLabel"};
  Part<GameObject> positionParent{this, "positionParent"}, noGameParent{this, "noGameParent"};
};
Ref<ClashRewardsPanel> CreateClashRewardsPanel();

class ClashLeaderboardPanel final : public BasePanel {
 public:
  // The own club is found by its name, not by an id. If the name isn't in the list, the header
  // keeps the text it had.
  void Init(const GetCCEventLeaderboardResponse& data, const std::string& ownClub);

 private:
  Part<Table> grid{this, "grid"};
  Part<ClashLeaderboardEntry> entryPrefab{this, "entryPrefab"};
  Part<Label> subHeaderLabel{this, "subHeaderLabel"};
};
Ref<ClashLeaderboardPanel> CreateClashLeaderboardPanel();

class ClashEventHelpPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Button> helpButton{this, "helpButton"};
};
Ref<ClashEventHelpPanel> CreateClashEventHelpPanel();
