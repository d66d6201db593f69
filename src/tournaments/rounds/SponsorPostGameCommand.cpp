#include "tournaments/rounds/SponsorPostGameCommand.h"

#include "services/EventLogic.h"
#include "tournaments/rounds/SponsorPostGamePanel.h"
#include "ui/OwnPanel.h"
#include "ui/links/ExternalLinkLogic.h"

Ref<SponsorPostGameCommand> SponsorPostGameCommand::CreateSponsorPostGameCommand(
    BaseCommand* parent, const TournamentData::PostRoundSponsor& sponsor) {
  const auto command = Create(parent);
  command->postRoundSponsorData = sponsor;
  return command;
}

Routine SponsorPostGameCommand::RunInternal() {
  const auto& sponsor = postRoundSponsorData;
  if (sponsor.imageUrl.empty() && sponsor.textHeadline.empty() && sponsor.textBody.empty()) co_return;
  const auto panel = OwnPanel(this, CreateSponsorPostGamePanel());
  panel->Init(sponsor);
  const auto clicks = panel->CreateClickListener();
  while (co_await clicks->NextOrBack() == panel->linkButton->gameObject) OpenPage();
}

void SponsorPostGameCommand::OpenPage() const {
  ExternalLinkLogic::OpenUrl(postRoundSponsorData.linkUrl);
  EventLogic::LogEvent("LinkClick", "Tournament", "PostRoundMessage", {}, {},
                       {{"LinkURL", postRoundSponsorData.linkUrl}});
}
