#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
struct Invitation;

// Developers' buttons at the lower edge of a screen that lead into this lobby: to a new game, or to that of an
// invitation. The screen's own clicks tell of them, by the names below; a `ClientInvitationEntry` carries the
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
