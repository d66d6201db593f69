#include "engine/ui/templates/PanelPreview.h"

#include "engine/ui/Sprite.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/templates/Theme.h"

// Only called if the game hasn't set up its own roots.
static void MakeRoots() {
  using Scaling = UiRoot::Scaling;
  const std::array<Weak<GameObject>, 3> roots{UiRoot::Create("FixedSize", Scaling::FixedWidth, 1024, 1)->gameObject,
                                              UiRoot::Create("BaseWidth", Scaling::FixedWidth, 1334, 2)->gameObject,
                                              UiRoot::Create("PixelPerfect", Scaling::PixelPerfect, 0, 3)->gameObject};
  SetPanelPlacer([roots](PanelRoot root) -> GameObject* { return roots[std::size_t(root)]; });
}

static void AddBackdrop() {
  const auto backdrop = GameObject::Create("Backdrop", PanelParent(PanelRoot::BaseWidth));
  backdrop->Add<UiPanel>()->SetDepth(-1000);
  const auto fill = backdrop->Add<Sprite>();
  fill->SetBox({.fill = Theme::Now().FindColor("ink-700").value_or(colors::Black)});
  fill->MakePlacing().width = fill->MakePlacing().height = {Length::Kind::Fill};
}

Ref<GameObject> PreviewPanel(const std::string& name) {
  if (!HasPanelPlacer()) MakeRoots();
  AddBackdrop();
  Template::ShowSampleRows(true);
  for (const PanelRow& row : PanelCatalogue()) {
    if (row.creator == name || row.name == name) return Ref<GameObject>(row.create()->gameObject);
  }
  auto piece = OpenPanel(name, PanelRoot::BaseWidth);
  if (!piece->Find<UiPanel>()) piece->Add<UiPanel>();  // rows and tiles have none
  return piece;
}
