/*
 * Shows battles in a list and a single battle in detail, with `ClashResultsEntry` drawing the
 * battle in both places. A caller listens to the list's clicks, takes the battle id from the
 * clicked object's name and gets the battle from `GetBattleInfo`. The list needs `Init` first, as
 * its listener is built from the rows. The details panel puts members before club awards, and its
 * heading follows the divider between them.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "events/clash/BattleResultsCommand.h"
#include "events/clash/ClashEntries.h"
#include "events/clash/ClashListHeading.h"
#include "net/api/clubs/GetCCEventResultsRequest.h"
#include "ui/BasePanel.h"

class ClickListener;

// A battle: both clubs, their points, who leads or has won, and the awards.
class ClashResultsEntry final : public TemplateParts {
 public:
  // `awards` may hold awards of both clubs and their players; each half picks its own by club
  // name.
  void Init(const BattleResult& battle, const std::vector<BattleAward>& awards);
  Part<Button> button{this, "button"};

 private:
  // Bundles one half's parts so that `ApplyClub` can fill either. It is initialized by position,
  // and neighbours share a type, so a changed order could still compile and put a text on the
  // wrong part.
  struct ScoreCardEntry {
    Part<Label>&ClubNameLabel, &PointsLabel, &AwardParent, &LeadingLabel;
    Part<GameObject>&LeadingParent, &LostLabel, &gridAward, &background;
    Part<TextureWidget>& ClubIcon;
  };
  // `isCurrent` and `leads` together choose the look: a leader is shown as leading while the
  // battle runs and as the winner afterwards, and a loser is marked only afterwards.
  void ApplyClub(const ScoreCardEntry& half, const BattleResultClub& club, bool isCurrent, bool leads,
                 const std::vector<BattleAward>& awards);

  Part<Label> leftClubNameLabel{this, "leftClubNameLabel"}, leftPointsLabel{this, "leftPointsLabel"};
  Part<Label> leftLeadingLabel{this, "leftLeadingLabel"}, leftAwardParent{this, "leftAwardParent"};
  Part<Label> rightClubNameLabel{this, "rightClubNameLabel"}, rightPointsLabel{this, "rightPointsLabel"};
  Part<Label> rightLeadingLabel{this, "rightLeadingLabel"}, rightAwardParent{this, "rightAwardParent"};
  Part<GameObject> leftLeadingParent{this, "leftLeadingParent"}, leftLostLabel{this, "leftLostLabel"};
  Part<GameObject> rightLeadingParent{this, "rightLeadingParent"}, rightLostLabel{this, "rightLostLabel"};
  Part<GameObject> leftBackground{this, "leftBackground"}, rightBackground{this, "rightBackground"};
  Part<GameObject> leftGridAward{this, "leftGridAward"}, rightGridAward{this, "rightGridAward"};
  Part<TextureWidget> leftClubIcon{this, "leftClubIcon"}, rightClubIcon{this, "rightClubIcon"};
};

class ClashResultsPanel final : public BasePanel {
 public:
  void Init(const std::vector<BattleResult>& battles, const BattleResultsCommand::BattleData& battleData);
  // Switches from the label of an active event to that of a finished one. No method here switches
  // back.
  void ClashOver();
  Ref<ClickListener> CreateClickListener() const;
  std::optional<BattleResult> GetBattleInfo(const std::string& battleId) const;

 private:
  Part<Table> grid{this, "grid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<ClashResultsEntry> entryPrefab{this, "entryPrefab"};
  Part<GameObject> clashOverLabel{this, "clashOverLabel"}, activeEventLabel{this, "activeEventLabel"};
  Part<GameObject> noBattles{this, "noBattles"};
  // Holds copies, so lookups still work when the vector given to `Init` is gone.
  std::map<std::string, BattleResult> battleDictionary;
  std::vector<Ref<ClashResultsEntry>> rows;
};
Ref<ClashResultsPanel> CreateClashResultsPanel();

// A member of either club
class ClashResultsDetailsEntry final : public TemplateParts {
 public:
  // `awards` must already be limited to this member, as every one of them becomes an icon.
  void Init(const BattleMember& member, const std::vector<BattleAward>& awards);

 private:
  Part<Label> ClubNameLabel{this, "ClubNameLabel"}, PlayerNameLabel{this, "PlayerNameLabel"};
  Part<Label> PointsLabel{this, "PointsLabel"}, RankLabel{this, "RankLabel"}, awardIconLabel{this, "awardIconLabel"};
  Part<TextureWidget> FlagIcon{this, "FlagIcon"};
  Part<GameObject> AwardGrid{this, "AwardGrid"};
};

// An award for a whole club
class ClashResultsAwardDetailsEntry final : public TemplateParts {
 public:
  // Shows the club but no player, so it suits awards whose `player` is empty.
  void Init(const BattleAward& award);

 private:
  Part<Label> ClubNameLabel{this, "ClubNameLabel"}, PointsLabel{this, "PointsLabel"};
  Part<Label> AwardNameLabel{this, "AwardNameLabel"};
  Part<GameObject> awardGrid{this, "awardGrid"};
};

class ClashResultsDetailsPanel final : public BasePanel {
 public:
  void Init(const GetCCBattleResultsResponse& results, const BattleResult& battle);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Table> grid{this, "grid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<ClashListHeading> heading{this, "heading"};
  Part<GameObject> resultLocation{this, "resultLocation"}, clubDividerPrefab{this, "clubDividerPrefab"};
  Part<GameObject> nobodyYet{this, "nobodyYet"};
  Part<ClashResultsDetailsEntry> entryPrefab{this, "entryPrefab"};
  Part<ClashResultsAwardDetailsEntry> awardEntryPrefab{this, "awardEntryPrefab"};
  Part<Button> closeButton{this, "closeButton"};
};
Ref<ClashResultsDetailsPanel> CreateClashResultsDetailsPanel();
