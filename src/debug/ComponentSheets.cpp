#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/ui/Label.h"
#include "shop/gear/boosts/PowerUps.h"
#include "ui/BasePanel.h"
#include "ui/widgets/ClippedModel.h"
#include "ui/widgets/DropdownSelector.h"
#include "ui/widgets/DynamicToggle.h"
#include "ui/widgets/ScrollGridView.h"
#include "ui/widgets/TimerLabel.h"
#include "ui/widgets/UISlideShow.h"

// Sample panels for UI components that need code to show anything. View them with `--panel ListSheetPanel`, and use
// this code as an example for new screens.

class MemberRow final : public TemplateParts {
 public:
  void Init(int rank) {
    nameLabel->SetText("Player " + std::to_string(rank));
    tierLabel->SetText(rank <= 10 ? "Tour master" : "Amateur");
    onlineDot->SetActive(rank % 3 == 0);
  }

 private:
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<GameObject> onlineDot{this, "onlineDot"};
};

class ListSheetPanel final : public BasePanel {
  void Created() override {
    members->Init([](GameObject* row, int index) { PartOf<MemberRow>(row)->Init(index + 1); }, nullptr);
    members->Show(128);
    timeLeft->useTinyAbbreviations = true;
    timeLeft->InitAndStartTimer(TimeSpan(53, 0, 0));
    requestsTab->SetBlipCount(3);
  }

  Part<ScrollGridView> members{this, "members"};
  Part<TimerLabel> timeLeft{this, "timeLeft"};
  Part<DynamicToggle> requestsTab{this, "requestsTab"};
};
PANEL(CreateListSheetPanel, ListSheetPanel, "ListSheetPanel", BaseWidth)

class FormSheetPanel final : public BasePanel {
  void Created() override { courseChoice->Init({"Larkwater", "Gullhaven"}); }

  Part<DropdownSelector> courseChoice{this, "courseChoice"};
};
PANEL(CreateFormSheetPanel, FormSheetPanel, "FormSheetPanel", BaseWidth)

// Creates a solid of revolution around the y axis from pairs of radius and height.
static Ref<Mesh> Turned(const std::vector<Vector2>& outline) {
  constexpr std::uint32_t corners = 32;
  MeshData data;
  data.parts.emplace_back();
  for (std::uint32_t row = 0; row < outline.size(); ++row) {
    for (std::uint32_t i = 0; i < corners; ++i) {
      const float angle = glm::radians(360.0F * float(i) / corners);
      data.positions.emplace_back(std::cos(angle) * outline[row].x, outline[row].y, std::sin(angle) * outline[row].x);
      if (row == 0) continue;
      const std::uint32_t below = (row - 1) * corners + i, above = row * corners + i;
      const std::uint32_t belowNext = (row - 1) * corners + (i + 1) % corners,
                          aboveNext = row * corners + (i + 1) % corners;
      data.parts[0].indices.insert(data.parts[0].indices.end(), {below, above, aboveNext, below, aboveNext, belowNext});
    }
  }
  data.ComputeNormals();
  return New<Mesh>(std::move(data));
}

class ShowSheetPanel final : public BasePanel {
  void Created() override {
    const auto material = New<Material>("Lit");
    material->SetColor("_Color", Color::FromBytes(244, 185, 56));
    GameObject::Create("Cup", cup->Stage())->AddPrepared<MeshRenderer>([&](MeshRenderer& renderer) {
      renderer.mesh = Turned({{0, -1.2F},
                              {0.6F, -1.2F},
                              {0.6F, -1},
                              {0.15F, -0.8F},
                              {0.1F, -0.3F},
                              {0.5F, 0},
                              {0.8F, 0.5F},
                              {0.9F, 1.2F},
                              {0.84F, 1.2F},
                              {0.74F, 0.5F},
                              {0.4F, 0.1F},
                              {0, 0}});
      renderer.materials = {material};
    });
    cup->Fit();
  }

  Part<UISlideShow> slideShow{this, "slideShow"};
  Part<ClippedModel> cup{this, "cup"};
  PartList<PowerEntry> powerUps{this, "powerUps"};
};
PANEL(CreateShowSheetPanel, ShowSheetPanel, "ShowSheetPanel", BaseWidth)
