/*
 * Draws the buttons in the debug pass while the command is enabled, and turns a press into a
 * simulated click on the screen's listener. The routine only keeps the command alive; drawing
 * hangs on `OnDraw`, which `Enabled` joins and `Disabled` leaves.
 */
#include "entitystore/entry/MultiplayerGameOptionsCommand.h"

#include "engine/object/Waits.h"
#include "engine/ui/DebugPass.h"
#include "entitystore/DebugWindow.h"
#include "net/transport/ClientSession.h"
#include "social/invitations/ClientInvitationEntry.h"
#include "social/invitations/Invitation.h"
#include "ui/ClickListener.h"

void MultiplayerGameOptionsCommand::Enabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().Add(this, &MultiplayerGameOptionsCommand::Render);
}
void MultiplayerGameOptionsCommand::Disabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().RemoveAll(this);
}

// Runs until the screen ends it.
Routine MultiplayerGameOptionsCommand::RunInternal() {
  co_await Until([] { return false; });
}

void MultiplayerGameOptionsCommand::Render() {
  if constexpr (DebugPass::isBuilt) {
    if (!DebugWindow::IsInFront(this)) return;
    constexpr int id = 7, width = 300;
    auto invitations = ClientSession::Instance().invitations;
    // Filters the copy made above, so the session's own list keeps its other invitations.
    std::erase_if(invitations, [](const auto& one) { return one->type != Invitation::Type::Invite_Client; });

    // Low, but with room for every button
    const ImVec2 screen = DebugWindow::Screen();
    const float buttons = float(1 + invitations.size()) * ImGui::GetFrameHeightWithSpacing();
    // The taller of two heights wins: on a screen 1000 high the first is 80, while two invitations
    // need three button rows plus padding.
    const float height = std::max(float(int(screen.y * 0.08f)), buttons + 2 * ImGui::GetStyle().WindowPadding.y);
    const DebugWindow window(id, "Multiplayer", {float(int(screen.x) / 2 - width / 2), screen.y - height},
                             {width, height}, ImGuiWindowFlags_NoTitleBar);
    if (ImGui::Button("Open Multiplayer Lobby")) FakeClick(hostName);
    for (const auto& invitation : invitations) {
      if (ImGui::Button(("Invite from: " + invitation->username).c_str())) FakeClick(joinName, invitation);
    }
  }
}

void MultiplayerGameOptionsCommand::FakeClick(const std::string& name, const std::shared_ptr<Invitation>& invitation) {
  if (!clickListener) return;
  const Ref<GameObject> clicked = GameObject::Create(name, gameObject);
  // Attached before the click is reported, so that the listener's receiver finds the invitation on
  // the object. The host button passes none.
  if (invitation) clicked->Add<ClientInvitationEntry>()->Init(invitation);
  clickListener->FakeClick(clicked);
}
