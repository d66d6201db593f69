/*
 * Sets two clubs against each other in one panel, with a timer label for the event and another for
 * the battle, and a single grid that takes rows of several kinds. `Init` receives the server's
 * replies, which the panel shares and can't change. Two choices are kept apart: `LeaderboardMode`
 * picks the list, while `State` describes the situation of the battle. `StateNow` is const, so
 * working out the state leaves `shownState` as it was.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "events/clash/ClashEntries.h"
#include "events/clash/ClashListHeading.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"
#include "ui/BasePanel.h"

class ClickListener;
struct CountryClubData;
struct CountryClubEvent;
// An incomplete type is enough for the `shared_ptr` below, because its deleter is fixed where the
// pointer is created. Code that reads the fields needs the full definition.
struct GetCCBattleResultsResponse;

// The two clubs of the battle, the time that is left, and four lists.
class ClashEventHomePanel final : public BasePanel {
 public:
  // `Init` is the starting value and stands for none of the lists, so the first real choice
  // differs from the current mode.
  enum class LeaderboardMode { Init, EventTotal, Current, Award, Top10 };

  // `info` and `results` are null if the server has none.
  void Init(std::shared_ptr<const GetCCEventBattleInfoResponse> info, const CountryClubData& club,
            std::shared_ptr<const GetCCBattleResultsResponse> results);
  Ref<ClickListener> CreateClickListener() const;
  void SetToSearchingMode();
  void SetLeaderboardMode(LeaderboardMode mode);

 private:
  // Bundles references to one club's parts, so that `ShowClub` can serve both sides with the same
  // code. It owns nothing and mustn't outlive the panel.
  struct Side {
    Part<Label>&name, &players, &record, &points;
    Part<TextureWidget>& logo;
    Part<GameObject>& banner;
  };
  enum class State { Battle, Free, Late, Over };  // Late: there is no time for another battle
  void Update() override;
  State StateNow() const;
  void ShowState();
  void DisplayActiveClash();
  void ShowClub(const Side& side, const BattleClub& club, bool leads);
  void AddAwards();
  void UpdateEmptyNotice();
  // `Row` is deduced from the prefab, so one function takes the home, top ten and award rows with
  // differing arguments.
  template <class Row, class... Args>
  void AddRow(const Part<Row>& prefab, const Args&... args);

  Part<Button> playButton{this, "playButton"}, playButton2{this, "playButton2"};
  Part<Toggle> totalClashButton{this, "totalClashButton"}, currentClashButton{this, "currentClashButton"};
  Part<Toggle> awardClashButton{this, "awardClashButton"}, topTenClashButton{this, "topTenClashButton"};
  Part<GameObject> ActiveClashParent{this, "ActiveClashParent"}, NoClashParent{this, "NoClashParent"};
  Part<GameObject> searchingParent{this, "searchingParent"}, noTimeLeft{this, "noTimeLeft"};
  Part<GameObject> clashOver{this, "clashOver"}, benefitsParent{this, "benefitsParent"};
  Part<GameObject> eventTimer{this, "eventTimer"}, nobodyYet{this, "nobodyYet"};
  Part<Label> eventName{this, "eventName"}, eventTimerLabel{this, "eventTimerLabel"};
  Part<Label> battleTimerLabel{this, "battleTimerLabel"};
  Part<Label> club1NameLabel{this, "club1NameLabel"}, club1PlayerCounLabel{this, "club1PlayerCounLabel"};
  Part<Label> club1StatsLabel{this, "club1StatsLabel"}, club1PointsLabel{this, "club1PointsLabel"};
  Part<Label> club2NameLabel{this, "club2NameLabel"}, club2PlayerCounLabel{this, "club2PlayerCounLabel"};
  Part<Label> club2StatsLabel{this, "club2StatsLabel"}, club2PointsLabel{this, "club2PointsLabel"};
  Part<TextureWidget> club1Logo{this, "club1Logo"}, club2Logo{this, "club2Logo"};
  Part<TextureWidget> currentBattleLogo{this, "currentBattleLogo"};
  Part<GameObject> club1Banner{this, "club1Banner"}, club2Banner{this, "club2Banner"};
  Part<ClashListHeading> awardsHeading{this, "awardsHeading"};
  Part<Table> uiGrid{this, "uiGrid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<ClashHomeEntry> entryPrefab{this, "entryPrefab"};
  Part<ClashTopTenEntry> topTenEntryPrefab{this, "topTenEntryPrefab"};
  Part<ClashAwardEntry> awardEntryPrefab{this, "awardEntryPrefab"};
  Part<GameObject> awardClubDividerEntryPrefab{this, "awardClubDividerEntryPrefab"};

  std::shared_ptr<const GetCCEventBattleInfoResponse> response;
  std::shared_ptr<const GetCCBattleResultsResponse> battleResults;
  // Replacing `response` without setting this pointer again may leave it dangling.
  const BattleInfoData* battleInfo = nullptr;  // part of `response`; null without a running battle
  DateTime eventEnd;                           // in the device's time, like the battle's end
  int lengthOfBattlesInHours = 0;
  bool allowsNewBattles = false, isSearching = false;
  State shownState = State::Free;
  LeaderboardMode currentLeaderboardMode = LeaderboardMode::Init;
  std::vector<Ref<GameObject>> gridEntries;
};
Ref<ClashEventHomePanel> CreateClashEventHomePanel();
