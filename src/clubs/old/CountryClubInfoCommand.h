#pragma once
#include <set>

#include "clubs/CountryClubDeepLinks.h"
#include "clubs/CountryClubMemberData.h"
#include "clubs/old/CC_InfoPanel.h"
#include "core/commands/TypedBaseCommand.h"

class CC_NavbarPanel;
class ClubRoster;
class NavbarPanel;

// A club's info screen, opened from the club search. Its leaderboard leads to other clubs.
class CountryClubInfoCommand final : public TypedBaseCommand<CountryClubInfoCommand> {
 public:
  using InitDisplay = CountryClubsDeepLink::InitDisplay;
  enum class Result { None, Back, Tournaments, PlayClashEvent, PlayTurfWarGame, LeaveClub, ZazUraz };

  // Without an id it shows the player's own club.
  static Ref<CountryClubInfoCommand> Create(BaseCommand* parent, std::optional<std::int32_t> csClubId,
                                            CC_NavbarPanel* cc_NavbarPanel, NavbarPanel* navbarPanel,
                                            InitDisplay initDisplay);
  bool wantsSearch = false;  // the player pressed the search button
  void HandleBack();         // from a leaderboard club to the leaderboard, otherwise out

  // Starts a game of the club's battle, if it has one.
  Routine CreateClashBattle();

  Result result = Result::None;

 private:
  using SubSection = CC_InfoPanel::SubSection;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;

  bool IsOwnClub() const;
  bool HasRequestedToJoin() const;
  RoutineOf<bool> LoadClub(std::int32_t csClubId);  // and shows it
  void ShowClub();
  Routine FindRequestedClubs();
  void StartChat();

  void OnSection(SubSection section);
  Routine ShowBenefits();
  Routine ShowLeaderboards();
  Routine ShowMembers();
  void OnMemberSelected(const CountryClubMemberData& member);
  Routine ShowMemberProfile(std::int32_t csUserId);
  void OnCountryClubSelected(std::int32_t csClubId);
  Routine ShowLeaderboardClub(std::int32_t csClubId);
  Routine GoBackToLeaderboard();

  Routine HandleClick(std::string name);
  void HideBars(bool hide);
  Routine RunInPlace(Ref<BaseCommand> screen);
  void LeaveFor(Result target);
  Routine RequestMembership();
  Routine InviteFriends();
  Routine ManageRequests();
  Routine GiftPasses();
  Routine EditAppearance();
  Routine TurfWar();
  Routine Contests();
  Routine Clash();

  std::optional<std::int32_t> csClubId;  // the club that the screen opens with
  InitDisplay initDisplay = InitDisplay::Normal;
  Weak<CC_NavbarPanel> cc_NavbarPanel;
  Weak<NavbarPanel> navbarPanel;
  Ref<CC_InfoPanel> infoPanel;
  std::shared_ptr<CountryClubData> club;  // currently displayed
  Ref<ClubRoster> roster;                 // of the displayed club
  std::set<std::int32_t> askedClubs;      // clubs with a pending request from the player
  std::optional<std::vector<ClubLeaderboardEntry>> leaderboardData;
  bool isClubOfBoard = false;
  bool isScreenInPlace = false;  // another screen covers this one
};
