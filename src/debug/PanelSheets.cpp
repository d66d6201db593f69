#include "debug/PanelSheets.h"

#include <set>
#include <span>

#include "engine/draw/Graphics.h"
#include "engine/draw/Texture.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/PanelPreview.h"
#include "ui/PanelFactory.h"

namespace {
constexpr int kColumns = 4, kRows = 4, kPictureWidth = 394, kCaptionHeight = 34;

struct PanelPicture {
  std::string name;
  Picture picture;
};

class PanelSheetTile final : public TemplateParts {
 public:
  Part<TextureWidget> panelPicture{this, "panelPicture"};
  Part<Label> panelName{this, "panelName"};
};
class PanelSheet final : public TemplateParts {
 public:
  void Add(const PanelPicture& panel) {
    const Ref<PanelSheetTile> tile = Instantiate(tilePrefab, table);
    tile->panelPicture->SetTexture(New<Texture>(panel.picture));
    tile->panelName->SetText(panel.name);
  }

 private:
  Part<PanelSheetTile> tilePrefab{this, "tilePrefab"};
  Part<GameObject> table{this, "table"};
};

void Step(World& world, Graphics& graphics, int frames) {
  for (int i = 0; i < frames; ++i) {
    graphics.BeginFrame();
    world.Step(0.4);
    graphics.EndFrame();
  }
}
Picture PictureOf(World& world, Graphics& graphics) {
  Step(world, graphics, 4);  // until it has opened
  const Picture seen = graphics.Read();
  PanelFactory::Instance()->RemoveAll();
  Step(world, graphics, 1);
  return seen;
}

Picture SheetOf(std::span<const PanelPicture> panels, World& world, Graphics& graphics) {
  Template::ShowSampleRows(false);
  const Ref<PanelSheet> sheet = CreatePanel<PanelSheet>("PanelSheet", PanelRoot::PixelPerfect);
  for (const PanelPicture& panel : panels) sheet->Add(panel);
  return PictureOf(world, graphics);
}
}  // namespace

std::vector<Picture> DrawPanelSheets(World& world, Graphics& graphics) {
  std::set<std::string> names{"TableSheet"};
  for (const PanelRow& row : PanelCatalogue()) names.insert(row.creator);

  const int height = kPictureWidth * graphics.Height() / graphics.Width();
  std::vector<PanelPicture> panels;
  for (const std::string& name : names) {
    PreviewPanel(name);
    panels.push_back({name, PictureOf(world, graphics).Resampled(kPictureWidth, height)});
  }

  std::vector<Picture> sheets;
  graphics.SetSize(kColumns * (kPictureWidth + 6), kRows * (height + kCaptionHeight));
  constexpr std::size_t kOnSheet = kColumns * kRows;
  for (std::size_t first = 0; first < panels.size(); first += kOnSheet) {
    const auto onSheet = std::span(panels).subspan(first, std::min(kOnSheet, panels.size() - first));
    sheets.push_back(SheetOf(onSheet, world, graphics));
  }
  return sheets;
}
