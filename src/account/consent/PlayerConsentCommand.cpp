/*
 * Settles the player's consent and puts it into GDPRManager, where other code listens for it.
 * RunInternal uses what the server already knows; failing that, ResolveLocationConsent looks up
 * the law, and AskPlayer puts the question. The member isAccepted carries the answer from
 * ShowOtherOptions back to AskPlayer, which stores and reports it.
 */
#include "account/consent/PlayerConsentCommand.h"

#include "account/consent/ConsentOtherOptionsPanel.h"
#include "account/consent/GDPRManager.h"
#include "account/consent/GetLocationConsentInfoCommand.h"
#include "account/consent/GetPlayerConsentCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/session/SetPlayerConsentRequest.h"
#include "net/transport/Send.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmPanel.h"

using ConsentState = GDPRManager::State;

PANEL(CreatePlayerConsentPanel, ConfirmPanel, "PlayerConsentPanel", BaseWidth)

static constexpr int daysBetweenLookUps = 3;  // whole days; players may move to another country

Routine PlayerConsentCommand::RunInternal() {
  const auto known = co_await Call(GetPlayerConsentCommand::Create(this));
  switch (known->playerConsentStatusResult) {
    using enum GetPlayerConsentCommand::PlayerConsentStatus;
    case Unknown: co_await ResolveLocationConsent(); break;
    case NotRequired: {
      const auto& lastChecked = known->utcConsentLastCheckedResult;
      // A look-up 2 days and 23 hours old counts as 2 days and still holds; from 3 days on it is
      // repeated. Without a date the old result stands. A player must be present here, as their
      // serverTime serves as the clock.
      const bool isOld =
          lastChecked && (PlayerLogic::CurrentPlayer()->serverTime - *lastChecked).Days() >= daysBetweenLookUps;
      if (isOld) co_await ResolveLocationConsent();
      break;
    }
    case Required:
      GDPRManager::SetState(ConsentState::CONSENT_REQUIRED);
      co_await AskPlayer();
      break;
    case Accepted: GDPRManager::SetState(ConsentState::CONSENT_GRANTED); break;
    case Declined: GDPRManager::SetState(ConsentState::CONSENT_DENIED); break;
  }
}

Routine PlayerConsentCommand::ResolveLocationConsent() {
  // A look-up finished earlier in this run is not repeated; its state is used. If the wait times
  // out, the state is whatever it was before, and the player is asked only if that is
  // CONSENT_REQUIRED.
  if (!*GDPRManager::ipCheckedThisSession) {
    const auto lookUp = GetLocationConsentInfoCommand::Create(this);
    lookUp->Run();
    co_await GetLocationConsentInfoCommand::WaitForCompletion(lookUp);
  }
  if (GDPRManager::GetState() == ConsentState::CONSENT_REQUIRED) {
    // Reported without an answer first, so that the server can know of the requirement while the
    // question is still open.
    co_await Report(true, {});
    co_await AskPlayer();
  } else if (GDPRManager::GetState() == ConsentState::NO_CONSENT_REQUIRED) {
    co_await Report(false, false);
  }
}

// Closing the first question is no answer: the second screen then offers a way to refuse.
Routine PlayerConsentCommand::AskPlayer() {
  const auto question = Own(CreatePlayerConsentPanel());
  const auto clicks = question->CreateClickListener();
  co_await clicks;
  isAccepted = question->IsConfirmButton(clicks->Pop());
  question->Destroy();
  // A false isAccepted is only provisional at this point: ShowOtherOptions overwrites it with the
  // final answer.
  if (!isAccepted) co_await ShowOtherOptions();
  // Set before the report, so that listeners get the answer without waiting for the server.
  GDPRManager::SetState(isAccepted ? ConsentState::CONSENT_GRANTED : ConsentState::CONSENT_DENIED);
  co_await Report(true, isAccepted);
}

Routine PlayerConsentCommand::ShowOtherOptions() {
  const auto panel = Own(CreatePlayerConsentOtherOptionsPanel());
  const auto clicks = panel->CreateClickListener();
  std::string clicked;
  for (;;) {
    co_await clicks;
    clicked = clicks->Pop()->name;
    // Learning more opens the privacy page and keeps the panel; either of the other buttons ends
    // the loop.
    if (clicked != "learnButton") break;
    OptionsLogic::Privacy();
  }
  isAccepted = clicked == "acceptButton";
  panel->Destroy();
}

Routine PlayerConsentCommand::Report(bool consentRequired, std::optional<bool> consentAccepted) {
  const auto request = New<SetPlayerConsentRequest>(consentRequired, consentAccepted);
  co_await Send(this, request,
                {.message = StringTable::GetString("webrequest.setplayerconsentrequest"),
                 .allowCancel = CancelFlags::AfterError});
}
