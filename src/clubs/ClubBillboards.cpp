/*
 * Fills the club cards of the menu's billboard and handles presses on them.
 */
#include "clubs/ClubBillboards.h"

#include "clubs/CountryClubDeepLinks.h"
#include "data/MediaProvider.h"

void JoinCountryClubBillboardCommand::OnClick() { Go(std::make_shared<CountryClubsDeepLink>()); }

void CountryClubClashBillboardCommand::OnRun() {
  AddCard(menuPanel->clashBillboardEntryPrefab);
  // Without a title, the label keeps the text of the prefab.
  if (!eventData.title.empty()) entry->titleLabel->SetText(eventData.title);
  entry->SetPicture(MediaProvider::GetMediaUrl(eventData.eventImage));
  entry->CountDownTo(eventData.endDate.ToUtc());
}
void CountryClubClashBillboardCommand::OnClick() {
  // Set before Exit(), so that the flag is already true when the command ends.
  isClicked = true;
  Exit();
}
