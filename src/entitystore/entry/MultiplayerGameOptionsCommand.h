#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
struct Invitation;

// Debug buttons at the lower edge of a screen that open this lobby, for a new game or an invitation. The screen's
// `ClickListener` reports them under the names below; the clicked object has a `ClientInvitationEntry` with the
// invitation.
class MultiplayerGameOptionsCommand final : public TypedBaseCommand<MultiplayerGameOptionsCommand> {
 public:
  static constexpr const char* hostName = "ExperimentalMultiplayerLobbyHost";
  static constexpr const char* joinName = "ExperimentalMultiplayerLobbyJoin";

  void Init(Ref<ClickListener> clicks) { clickListener = std::move(clicks); }

 private:
  Routine RunInternal() override;
  void Enabled() override;
  void Disabled() override;
  void Render();
  void FakeClick(const std::string& name, const std::shared_ptr<Invitation>& invitation = nullptr);

  Ref<ClickListener> clickListener;
};
