#include "clubs/info/CCHomeInfoPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/info/ClubMessage.h"
#include "clubs/levels/CountryClubBenefitsConfig.h"
#include "core/NotBuilt.h"
#include "core/text/StringHelper.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCCHomeInfoPanel, CCHomeInfoPanel, "CountryClubs/CCHomeInfoPanel", BaseWidth)

void CCHomeInfoPanel::Init(const CountryClubData& club, const CountryClubEvent& /*clashData*/,
                           const TurfWarData& /*turfWarData*/) {
  const bool isInClub = CCLogic::IsInClub() && club.csClubId == CCLogic::GetClubId();
  SetInfo(club, isInClub);
  SetElementVisibility(isInClub, club.ownerName == PlayerLogic::CurrentPlayer()->username);
  if (isInClub) NotBuilt("clubs: the buttons of contests");
}

void CCHomeInfoPanel::Created() {
  CCLogic::OnInvitationsAdded->Add(this, &CCHomeInfoPanel::ShowRequests);
  ShowRequests();
}

Ref<ClickListener> CCHomeInfoPanel::CreateClickListener() const {
  return ListenTo(clubRequestsButton, tournamentsButton, searchButton, forumButton, levelButton, customBuilderButton,
                  superPassesButton);
}

static std::string CountAndLimit(int count, int limit) { return ToText(count) + " / " + ToText(limit); }

void CCHomeInfoPanel::SetInfo(const CountryClubData& club, bool isInClub) {
  clubNameLabel->SetText(club.name);
  clubOwnerLabel->SetText(club.ownerName);
  using namespace MediaProvider;
  ImageLoader::Load(this, GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage), clubIconTexture,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, GetCountryClubHeaderUrl(club.headerImageUrl), clubBannerTexture, ImageLoader::SetActive);
  ImageLoader::Load(this, GetCountryFlagUrl(club.location + ".png"), clubOwnerFlagTexture);

  const std::string message = FormatClubMessage(isInClub ? club.message : club.recruitmentMessage);
  clubMessageLabel->SetText(message);
  clubMessageParent->SetActive(!message.empty());

  using StringHelper::GetCommaDelimitedNumber;
  memberCountLabel->SetText(CountAndLimit(club.currentMemberCount, club.maxMemberCount));
  directorCountLabel->SetText(CountAndLimit(club.officerCount, club.officerMax));
  earningsLabel->SetText(GetCommaDelimitedNumber(std::int64_t(MathHelper::RoundToTheRightInt(club.creditsEarned))));
  roundsLabel->SetText(GetCommaDelimitedNumber(std::int64_t(club.totalRoundsPlayed)));
  levelLabel->SetText(ToText(club.experienceLevel));
  levelProgressBar->SetValue(club.LevelProgress());
  levelPercentLabel->SetText(club.LevelProgressText());
  courseBuilderLabel->SetText(ToText(club.courseBuilderCount));
  const int superPasses = club.bonusSuperPassCount + CountryClubBenefitsConfig::SuperPassesOf(club.experienceLevel);
  superPassesLabel->SetText(ToText(superPasses));
}

void CCHomeInfoPanel::SetElementVisibility(bool isInClub, bool isOwner) {
  clubRequestsButton->gameObject->SetActive(isOwner);
  eventButtonParent->SetActive(isInClub);
  for (const auto* button : {&tournamentsButton, &searchButton, &forumButton}) {
    (*button)->gameObject->SetActive(isInClub);
  }
  customBuilderButton->SetEnabled(isInClub);
}

void CCHomeInfoPanel::ShowRequests() { clubRequestsBlipParent->SetActive(CCLogic::CCInvitationsCount() > 0); }
