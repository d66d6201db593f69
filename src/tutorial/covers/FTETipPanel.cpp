#include "tutorial/covers/FTETipPanel.h"

PANEL(CreateFTETipPanel, FTETipPanel, "FTETipPanel", FixedSize)

void FTETipPanel::SetPage(int index) {
  if (currentPage) currentPage->SetActive(false);
  currentPage = pages->Children().at(std::size_t(index));
  currentPage->SetActive(true);
}
