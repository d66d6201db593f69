/*
 * Lets many waiting flows share one progress panel. Each loader holds its own text, button and
 * reveal time, and the overlay copies those of the newest wanted loader to the panel. Showing,
 * hiding or destroying a loader makes the overlay choose again, as does each update of a watched
 * flow. The panel is created when a loader first needs it and destroyed when none is wanted.
 */
#include "data/MultiLoader.h"

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "services/ErrorTrackingManager.h"
#include "ui/PanelFactory.h"
#include "ui/dialogs/ProgressPanel.h"

// The progress panel that all loaders share.
class ProgressOverlay {
 public:
  std::vector<Ref<MultiLoader>> loaders;  // in order of creation
  Ref<MultiLoader> current, shared;

  // Later entries overwrite earlier ones, so the last wanted loader wins. If it hides, the panel
  // falls back to the one before it.
  void ChooseCurrent() {
    Ref<MultiLoader> newest;
    for (const auto& loader : loaders) {
      if (loader->IsWanted()) newest = loader;
    }
    // This runs on every update of each watched flow, so an unchanged choice must cost nothing and
    // leave the panel alone.
    if (newest == current) return;
    current = newest;
    if (current) {
      Refresh();
    } else if (panel) {
      ErrorTrackingManager::LeaveBreadcrumb("Destroy progress panel - " + panel->Message());
      std::exchange(panel, nullptr)->Destroy();
    }
  }
  void Refresh() {
    // Without a UI root the loader still becomes current, and the next Refresh tries again to make
    // the panel.
    if (!panel && !MakePanel()) return;
    panel->SetMessage(current->message);
    panel->SetButtonLabel(current->buttonLabel);
    panel->SetAllowCancel(current->onClick != nullptr);
    UpdateVisibility();
  }
  bool AreHidden() const { return hiders > 0; }
  void ChangeHiders(int by) {
    hiders += by;
    if (panel) UpdateVisibility();
  }
  // Loaders without a flow are passed over; they stay until `Destroy` is called.
  void RemoveLoadersOf(const GameObject* flow) {
    std::erase_if(loaders, [flow](const auto& loader) { return loader->flow && loader->flow->gameObject == flow; });
    ChooseCurrent();
  }

 private:
  void UpdateVisibility() {
    panel->Hide(AreHidden());
    // Passes the time that is left, so a refresh doesn't restart the delay. With a reveal time of
    // 10.3, a refresh at 10.2 passes 0.1; later ones pass a negative number.
    if (!AreHidden()) panel->Load(current->revealTime - Clock::Time());
  }

  // Early during startup there is no UI root yet, so no panel is created.
  bool MakePanel() {
    if (!PanelFactory::UiRootsAreAvailable()) return false;
    ErrorTrackingManager::LeaveBreadcrumb("Create progress panel - CurrentLoader " + current->message + " " +
                                          std::to_string(loaders.size()));
    panel = CreateProgressPanel();
    // Looks up the current loader at the time of the click, as the panel outlives changes between
    // loaders. A click is ignored once the owner of the action is gone.
    panel->cancelButton->onClick.Add(panel, [this](GameObject*) {
      if (current && current->clickOwner) current->onClick();
    });
    return true;
  }

  Ref<ProgressPanel> panel;
  int hiders = 0;
};
static ProcessWide<ProgressOverlay> overlay;

// Added to flows that show progress, as they can be suspended, resumed or destroyed at any time.
class ProgressWatch final : public Component {
 public:
  void Update() override { overlay->ChooseCurrent(); }
  void Destroyed() override { overlay->RemoveLoadersOf(gameObject); }
};

MultiLoader::MultiLoader()
    : message(StringTable::GetString("MinimapPanel.Loading")), buttonLabel(ToUpper(ZuzuStrings::cancelTxt())) {}

Ref<MultiLoader> MultiLoader::Create(BaseCommand* flow) {
  const Ref<MultiLoader> loader(new MultiLoader);
  loader->flow = flow;
  // One watch is enough for all loaders of a game object.
  if (flow && !flow->gameObject->Find<ProgressWatch>()) flow->gameObject->Add<ProgressWatch>();
  overlay->loaders.push_back(loader);
  return loader;
}

bool MultiLoader::IsWanted() const {
  // A suspended flow anywhere up the chain hides the loader. Without a flow the loop is skipped
  // and `isActive` alone decides.
  for (const BaseCommand* above = flow; above; above = above->Parent()) {
    if (above->IsSuspended()) return false;
  }
  return isActive;
}
void MultiLoader::Show(double delay) {
  revealTime = Clock::Time() + delay;
  isActive = true;
  overlay->ChooseCurrent();
}
void MultiLoader::Hide() {
  isActive = false;
  overlay->ChooseCurrent();
}
void MultiLoader::Destroy() {
  // Keeps the loader alive to the end of this method, since the list and `current` may hold the
  // last other references to it.
  const Ref<MultiLoader> self(this);
  std::erase_if(overlay->loaders, [this](const auto& loader) { return loader == this; });
  overlay->ChooseCurrent();
}

void MultiLoader::SetMessage(std::string text) {
  message = std::move(text);
  // Other loaders just store the text; it reaches the panel when they become current.
  if (overlay->current == this) overlay->Refresh();
}
void MultiLoader::SetButtonLabel(std::string text) {
  buttonLabel = std::move(text);
  if (overlay->current == this) overlay->Refresh();
}
void MultiLoader::SetOnClick(Object* owner, std::function<void()> action) {
  clickOwner = owner;
  onClick = std::move(action);
  if (overlay->current == this) overlay->Refresh();
}

void MultiLoader::CreateSharedMultiLoader() {
  // Repeated calls keep the one shared loader, so a single `DestroySharedMultiLoader` removes it.
  if (overlay->shared) return;
  overlay->shared = Create();
  overlay->shared->Show();
}
void MultiLoader::DestroySharedMultiLoader() {
  if (overlay->shared) std::exchange(overlay->shared, nullptr)->Destroy();
}

bool MultiLoader::IsAnyShown() { return overlay->current != nullptr; }
bool MultiLoader::AreHidden() { return overlay->AreHidden(); }

MultiLoader::Shown::Shown(BaseCommand* flow, std::string message) : loader(Create(flow)) {
  // Set before `Show`, so that a new panel starts with this text. An empty message keeps the
  // default.
  if (!message.empty()) loader->SetMessage(std::move(message));
  loader->Show(0.3);  // seconds; short waits show no progress
}

// Hiders are counted: with two alive, destroying one leaves the overlay hidden until the other is
// gone too.
MultiLoader::Hidden::Hidden() { overlay->ChangeHiders(1); }
MultiLoader::Hidden::~Hidden() { overlay->ChangeHiders(-1); }
