#pragma once
#include "clubs/events/CCEventButtons.h"
#include "clubs/info/ClubCard.h"
#include "clubs/lists/CC_InfoBasePanel.h"
#include "net/api/clubs/GetCountryClubActivityRequest.h"

class ClickListener;
struct CountryClubContributer;

// One of the club's top contributors.
class CC_ActivePlayerEntry final : public TemplateParts {
 public:
  void Init(int index, const CountryClubContributer& contributer);

 private:
  Part<Label> rowNumber{this, "rowNumber"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> contribution{this, "contribution"};
  Part<TextureWidget> flag{this, "flag"};
  Part<TextureWidget> image{this, "image"};
};

// A row of the club's activity stream, with its date.
class CC_MemberActivityEntry final : public TemplateParts {
 public:
  void Init(const CountryClubActivityData& activity);

 private:
  Part<Label> date{this, "date"};
  Part<Label> message{this, "message"};
};

// The overview section: the club's key figures and its most active members.
class CC_InfoHomePanel final : public CC_InfoBasePanel {
 public:
  void UpdateHome(const CountryClubData& club);
  void AttachTo(ClickListener& clicks) const;
  void SetActivityStream(const std::vector<CountryClubActivityData>& activities);  // empty: hides the stream

 private:
  void ShowContest(const CountryClubData& club);

  Part<ClubCard> card{this, "card"};
  Part<ClubEventButtons> eventButtons{this, "eventButtons"};
  Part<ClubLevelGauge> levelGauge{this, "levelGauge"};
  Part<Label> courseBuilderCountLabel{this, "courseBuilderCountLabel"};
  Part<GameObject> activeMembersGrid{this, "activeMembersGrid"};
  Part<CC_ActivePlayerEntry> activeMemberPrefab{this, "activeMemberPrefab"};
  Part<GameObject> activityParent{this, "activityParent"};
  Part<GameObject> activityGrid{this, "activityGrid"};
  Part<CC_MemberActivityEntry> activityPrefab{this, "activityPrefab"};
};
