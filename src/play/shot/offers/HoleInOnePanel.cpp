#include "play/shot/offers/HoleInOnePanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Widget.h"
#include "state/game/GameLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateHoleInOnePanel, HoleInOnePanel, "HoleInOnePanel", FixedSize)

void HoleInOnePanel::Created() {
  constexpr float besideTheMeter = 32, rowHeight = 56;
  if (GameLogic::IsMultiplayer()) {  // below the others' rows and the chat
    const int others = GameLogic::MultiplayerCount() - 1;
    tweenAlpha->gameObject->Find<Widget>()->MoveFromPlace({-besideTheMeter, -rowHeight * float(others)});
  }
  labelAccepted->SetText(StringTable::GetString("challengeActive"));
  labelDeclined->SetText(StringTable::GetString("challengeNotActive"));
}

Ref<ClickListener> HoleInOnePanel::CreateClickListener() const { return ListenTo(buttonAccept, buttonDecline); }

void HoleInOnePanel::SetMode(Mode to) {
  if (mode == to) return;
  if (mode == Mode::None || to == Mode::None) tweenAlpha->Play(to != Mode::None);
  mode = to;
  buttonAccept->SetEnabled(mode == Mode::Available);
  buttonDecline->SetEnabled(mode == Mode::Available);
  if (mode == Mode::None) return;
  prompt->SetActive(mode == Mode::Available);
  status->SetActive(mode != Mode::Available);
  statusAccepted->SetActive(mode == Mode::Accepted);
  statusDeclined->SetActive(mode == Mode::Declined);
}
