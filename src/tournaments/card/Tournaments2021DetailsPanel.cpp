#include "tournaments/card/Tournaments2021DetailsPanel.h"

#include "engine/ui/templates/Template.h"

PANEL(CreateTournamentDetailsPanel, Tournaments2021DetailsPanel, "Tournaments2021/Tournaments2021DetailCardPanel",
      BaseWidth)

void Tournaments2021DetailsPanel::Show(const std::shared_ptr<BaseTournamentData>& tournament) {
  if (detailEntry) detailEntry->gameObject->Destroy();
  detailEntry = Instantiate(detailCardTemplate, detailCardLocator);
  detailEntry->Init(tournament);
}

void Tournaments2021DetailsPanel::SetArrows(bool show) {
  moveLeftButton->gameObject->SetActive(show);
  moveRightButton->gameObject->SetActive(show);
}

Ref<ClickListener> Tournaments2021DetailsPanel::CreateClickListener() const {
  auto clicks = detailEntry->CreateClickListener();
  clicks->Attach(moveLeftButton);
  clicks->Attach(moveRightButton);
  return clicks;
}
