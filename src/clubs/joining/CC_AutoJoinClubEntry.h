#pragma once
#include "clubs/ClubEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct ClubLookingData;
struct CountryClubSearchData;

// A club as the finder shows it, converted from either of its lists.
struct ClubToJoin {
  std::int32_t csClubId = -1;
  std::string name, ownerName, recruitmentMessage, logoImageUrl;
  bool isCustomLogoImage = false;
  std::string country;  // of its owner; empty: no flag
  std::int32_t memberCount = 0, roundsPlayed = 0, level = -1;
  std::optional<std::int32_t> maxMemberCount;  // only known for clubs that can be joined without approval
  CountryClubLookingForMembers lookingForMembers = CountryClubLookingForMembers::None;

  explicit ClubToJoin(const ClubLookingData& club);
  explicit ClubToJoin(const CountryClubSearchData& club);
  bool IsAutoJoinEnabled() const { return lookingForMembers == CountryClubLookingForMembers::AutoJoinEnabled; }
};

// A row of the club finder, which can be pressed like its buttons.
class CC_AutoJoinClubEntry final : public TemplateParts {
 public:
  void Init(int position, ClubToJoin shown);  // counted from 1
  void ShowRequested(bool isAsked);           // the player's request to the club is pending

  std::optional<ClubToJoin> club;
  int index = 0;

  Part<Button> rowButton{this, "rowButton"};
  Part<Button> joinButton{this, "joinButton"};
  Part<Button> requestJoinButton{this, "requestJoinButton"};
  Part<Button> infoButton{this, "infoButton"};

 private:
  Part<Label> clubName{this, "clubName"};
  Part<Label> members{this, "members"};
  Part<Label> owner{this, "owner"};
  Part<Label> rounds{this, "rounds"};
  Part<Label> level{this, "level"};
  Part<TextureWidget> clubTexture{this, "clubTexture"};
  Part<TextureWidget> clubFlag{this, "clubFlag"};
  Part<GameObject> waiting{this, "waiting"};
  Part<GameObject> rowTint{this, "rowTint"};  // of every second row
};
