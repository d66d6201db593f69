#include "account/verification/PlayerVerificationCommand.h"

#include "account/verification/PlayerVerificationPanel.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/JexUtilities.h"
#include "net/api/players/UpdatePlayerBirthDayRequest.h"
#include "net/api/players/UpdatePlayerLocationRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "options/language/CountryConfig.h"
#include "player/LoadProfileCommand.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Ref<PlayerVerificationCommand> PlayerVerificationCommand::Create(BaseCommand* parent,
                                                                 std::shared_ptr<Invitation> invitation) {
  const auto command = TypedBaseCommand::Create(parent);
  command->invitation = std::move(invitation);
  return command;
}

Routine PlayerVerificationCommand::RunInternal() {
  const bool isEligible =
      invitation ? PlayerLogic::IsEligibleForChallengeOnInvitation() : !PlayerLogic::NeedsPlayerVerification();
  if (isEligible) {
    result = CommandResult::Eligible;
    co_return;
  }
  if (!invitation) SessionLogic::SetThatWeHaveAskedForVerification();
  if (PlayerLogic::NeedsToBeVerified()) {
    co_await Verify();
  } else if (invitation) {
    co_await DeclineInvitation();
  }
}

Routine PlayerVerificationCommand::Verify() {
  if (PlayerLogic::ShouldLoadCountryConfig()) co_await CountryConfig::Load(Ref<BaseCommand>(this));
  verificationPanel = Own(CreatePlayerVerificationPanel());
  verificationPanel->Init();
  if (co_await IsFilledIn()) co_await Submit();
  if (result == CommandResult::Ineligible && invitation) co_await DeclineInvitation();
  co_await verificationPanel->CloseDown();
}

RoutineOf<bool> PlayerVerificationCommand::IsFilledIn() {
  const auto clicks = verificationPanel->CreateClicklistener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == verificationPanel->privacyPolicyButton->gameObject) {
      OptionsLogic::Privacy();
    } else if (clicked != verificationPanel->submitButton->gameObject) {
      co_return false;
    } else if (co_await IsSure()) {
      co_return true;
    }
  }
}

// Asks for a confirmation: the form begins with default values, and the server accepts the data only once.
RoutineOf<bool> PlayerVerificationCommand::IsSure() {
  using StringTable::GetString;
  const auto question =
      ConfirmDialogCommand::Create(this, GetString("AgeVerificationPanel.Check"), verificationPanel->Entries(),
                                   GetString("Generic.Confirm"), GetString("AgeVerificationPanel.Back"));
  question->spendsOrDeletes = true;
  co_await Call(question);
  co_return question->result == ConfirmDialogAction::Confirm;
}

// The reloaded profile decides, even if a request failed.
Routine PlayerVerificationCommand::Submit() {
  if (PlayerLogic::NeedsToSetAge()) co_await SendBirthday();
  if (PlayerLogic::NeedsToSetRegion()) co_await SendRegion();
  const auto profile = LoadProfileCommand::Create(this);
  profile->showImmediateLevelUp = false;
  co_await Call(profile);
  if (PlayerLogic::IsChallengeAllowed()) result = CommandResult::Eligible;
}

Routine PlayerVerificationCommand::SendBirthday() {
  const auto request = New<UpdatePlayerBirthDayRequest>();
  request->birthday = verificationPanel->Birthday();
  co_await Send(this, request, StringTable::GetString("webrequest.updateAge"));
}

Routine PlayerVerificationCommand::SendRegion() {
  const auto* country = CountryConfig::FindCountryByName(verificationPanel->CountryCode());
  if (!country) co_return;
  const auto request = New<UpdatePlayerLocationRequest>();
  request->countryCode = country->abbreviation.size() == 2
                             ? JexUtilities::GetThreeLetterCountryCode(country->abbreviation)
                             : country->abbreviation;
  if (request->countryCode == CountryConfig::usCountryLetterCode) request->stateCode = verificationPanel->StateCode();
  if (co_await Send(this, request, StringTable::GetString("webrequest.updatelocation"))) {
    PlayerLogic::UpdatePlayerRegion(request->countryCode, request->stateCode);
  }
}

// A player who closed the form, or whose data didn't arrive, may be old enough and gets another message.
Routine PlayerVerificationCommand::DeclineInvitation() {
  const char* reasonKey =
      PlayerLogic::NeedsToBeVerified() ? "PlayerVerificationPanel.Unanswered" : "PlayerVerificationPanel.Ineligible";
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("Lobby.Error.Title"),
                                           StringTable::GetExpandedString(reasonKey),
                                           ZuzuStrings::panelCloseButtonText()));
  invitation->quitReason = "GameMode.MatchPlay.Challenge.NotAllowed";
  co_await InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(this), invitation->actorSessionId,
                                                    invitation->quitReason);
}
