#include "tournaments/rounds/SponsorPostGamePanel.h"

#include "data/images/ImageLoader.h"

PANEL(CreateSponsorPostGamePanel, SponsorPostGamePanel, "Tournaments2021/SponsorPostGamePanel", FixedSize)

void SponsorPostGamePanel::Init(const TournamentData::PostRoundSponsor& sponsor) {
  titleLabel->SetText(sponsor.textHeadline);
  bodyLabel->SetText(sponsor.textBody);
  buttonLabel->SetText(sponsor.textButton);
  linkButton->gameObject->SetActive(!sponsor.linkUrl.empty() && !sponsor.textButton.empty());
  pictureParent->SetActive(!sponsor.imageUrl.empty());
  if (!sponsor.imageUrl.empty()) ImageLoader::Load(this, sponsor.imageUrl, mainTexture);
}
