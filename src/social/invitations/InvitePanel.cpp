#include "social/invitations/InvitePanel.h"

#include "core/strings/StringTable.h"
#include "net/transport/ClientSession.h"
#include "social/invitations/InvitationManager.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

PANEL(CreateInvitePanel, InvitePanel, "InvitePanel", FixedSize)

void InvitePanel::Init() {
  ShowAvailability();
  visibleToFriendsToggle->onChange.Add(this, [this](Toggle* toggle) {
    if (toggle->Value() != PlayerLogic::IsPlayerAvailabile()) OnVisibleStatusChange.Raise(toggle->Value());
  });
  noInvitesParent->SetActive(true);
  goneLabel->SetText("");
  for (const auto& invitation : ClientSession::Instance().invitations) {
    const bool isOpen = invitation->type != Invitation::Type::Expired;
    if (isOpen && invitation->playerData && InvitationManager::CheckValidInvitation(*invitation)) {
      AddInviteEntry(invitation);
    }
  }
}

void InvitePanel::ShowAvailability() {
  visibleToFriendsToggle->Set(PlayerLogic::IsPlayerAvailabile(), Toggle::Notify::No);
}

void InvitePanel::ShowGameUnavailable(const Invitation& invitation) {
  const std::string& host = invitation.playerData ? invitation.playerData->username : invitation.username;
  if (host.empty()) return;
  const std::string text = StringTable::GetFormattedString("Invite.Gone", host);
  noInvitesLabel->SetText(text);
  goneLabel->SetText(inviteEntries.empty() ? "" : text);  // shown above the remaining cards
}

Ref<ClickListener> InvitePanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton);
  for (const auto& card : inviteEntries) card->AttachButtons(*clicks);
  return clicks;
}

static auto IsCardOf(const std::string& actorSessionId) {
  return [actorSessionId](const Ref<InviteEntry>& card) { return card->invitation->actorSessionId == actorSessionId; };
}

void InvitePanel::AddInviteEntry(const std::shared_ptr<Invitation>& invitation) {
  if (std::ranges::any_of(inviteEntries, IsCardOf(invitation->actorSessionId))) return;
  const auto card = Instantiate(inviteEntryTemplate, inviteGrid->gameObject);
  card->Init(invitation);
  card->OnInviteExpired.Add(this, &InvitePanel::OnEntryExpired);
  inviteEntries.push_back(card);
  noInvitesParent->SetActive(false);
  goneLabel->SetText("");
}

bool InvitePanel::RemoveInviteEntry(const std::string& actorSessionId) {
  const auto card = std::ranges::find_if(inviteEntries, IsCardOf(actorSessionId));
  if (card == inviteEntries.end()) return false;
  (*card)->gameObject->SetActive(false);  // closes the gap before `Destroy` takes effect
  (*card)->gameObject->Destroy();
  inviteEntries.erase(card);
  noInvitesParent->SetActive(inviteEntries.empty());
  inviteGrid->Reposition();
  scrollView->RestrictWithinBounds(false);
  return true;
}

void InvitePanel::OnEntryExpired(InviteEntry* card) {
  RemoveInviteEntry(card->invitation->actorSessionId);
  OnInviteExpired.Raise();
}

bool InvitePanel::IsShowingConfirmationPage() const {
  return std::ranges::any_of(inviteEntries, [](const auto& card) { return card->IsTurned(); });
}

void InvitePanel::Refresh() {
  for (const auto& card : inviteEntries) card->TurnTo(InviteEntry::Side::Front);
}
