/*
 * Shows an information panel with two pages and waits for one click that ends it. The continue
 * button sets the result to Continue, while the back key leaves the result as it was.
 */
#include "events/circle/WinnersCircleInfographicCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "events/circle/WinnersCircleEventPanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

PANEL(CreateWinnersCircleInfographicPanel, WinnersCircleInfographicPanel, "WinnersCircle/WinnersCircleInfographicPanel",
      BaseWidth)

void WinnersCircleInfographicPanel::Init() {
  WinnersCircleTextures::Show(logoTexture, "WinnersCircle_inverted");
  WinnersCircleTextures::Show(chestsTexture, "WinnersCircle_InfoImage");
  // The panel handles its page buttons itself. They are not in the click listener, so changing
  // pages does not end the command.
  faqPageButton->onClick.Add(this, [this](GameObject*) { ShowFaq(); });
  infoPageButton->onClick.Add(this, [this](GameObject*) { ShowInfo(); });
  ShowInfo();
}
// Compares both parents with the requested page, so showing one page hides the other.
void WinnersCircleInfographicPanel::ShowPage(GameObject* page) {
  infoParent->SetActive(page == infoParent);
  faqParent->SetActive(page == faqParent);
}
Ref<ClickListener> WinnersCircleInfographicPanel::CreateClickListener() const { return ListenTo(continueButton); }

Routine WinnersCircleInfographicCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateWinnersCircleInfographicPanel());
  panel->Init();
  const auto clicks = panel->CreateClickListener();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  if (clicked != ApplicationEventManager::AndroidBackKeyObject()) result = CommandResult::Continue;
}
