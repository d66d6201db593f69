#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubData;
struct CountryClubEvent;
struct TurfWarData;

// A club at a glance. Those who aren't its members see why they should be.
class CCHomeInfoPanel final : public BasePanel {
 public:
  void Init(const CountryClubData& club, const CountryClubEvent& clashData, const TurfWarData& turfWarData);
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> clubRequestsButton{this, "clubRequestsButton"};
  Part<Button> tournamentsButton{this, "tournamentsButton"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> forumButton{this, "forumButton"};
  Part<Button> levelButton{this, "levelButton"};
  Part<Button> customBuilderButton{this, "customBuilderButton"};
  Part<Button> superPassesButton{this, "superPassesButton"};

 private:
  void Created() override;
  void SetInfo(const CountryClubData& club, bool isInClub);
  void SetElementVisibility(bool isInClub, bool isOwner);
  void ShowRequests();

  Part<GameObject> eventButtonParent{this, "eventButtonParent"};
  Part<Label> clubNameLabel{this, "clubNameLabel"};
  Part<Label> clubOwnerLabel{this, "clubOwnerLabel"};
  Part<TextureWidget> clubIconTexture{this, "clubIconTexture"};
  Part<TextureWidget> clubBannerTexture{this, "clubBannerTexture"};
  Part<TextureWidget> clubOwnerFlagTexture{this, "clubOwnerFlagTexture"};
  Part<GameObject> clubMessageParent{this, "clubMessageParent"};
  Part<Label> clubMessageLabel{this, "clubMessageLabel"};
  Part<Label> memberCountLabel{this, "memberCountLabel"};
  Part<Label> directorCountLabel{this, "directorCountLabel"};
  Part<Label> earningsLabel{this, "earningsLabel"};
  Part<Label> roundsLabel{this, "roundsLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<ProgressBar> levelProgressBar{this, "levelProgressBar"};
  Part<Label> levelPercentLabel{this, "levelPercentLabel"};
  Part<Label> courseBuilderLabel{this, "courseBuilderLabel"};
  Part<Label> superPassesLabel{this, "superPassesLabel"};
  Part<GameObject> clubRequestsBlipParent{this, "clubRequestsBlipParent"};
};

Ref<CCHomeInfoPanel> CreateCCHomeInfoPanel();
