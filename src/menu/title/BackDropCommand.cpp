/*
 * Shows the picture behind the title and, if the config has an entry for today, fades a second
 * picture over it. CreateAndRun keeps one shared command, whose routine waits for the scene and
 * the config, creates the panels and then sets `isAlternateKnown`. Fades may be requested at any
 * time, because they wait for that outcome. A completed fade-in sends the tracking requests of the
 * entry.
 */
#include "menu/title/BackDropCommand.h"

#include "core/app/JexSceneManager.h"
#include "core/text/DateTimeHelper.h"
#include "data/LoadAssetsCommand.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "menu/title/BackDropPanel.h"
#include "menu/title/TitlePanel.h"
#include "net/transport/WWWFactory.h"

static ProcessWide<Weak<BackDropCommand>> instance;
// The first request isn't a redirect, so one address causes at most 11 requests.
static constexpr int mostRedirects = 10;

BackDropCommand* BackDropCommand::Instance() { return *instance; }
void BackDropCommand::DestroyInstance() {
  if (Instance()) Instance()->gameObject->Destroy();
}
BackDropCommand* BackDropCommand::CreateAndRun(const Ref<TitlePanel>& titlePanel, bool forceNewInstance) {
  // A running backdrop is kept and only gets the new title panel, so its pictures aren't loaded
  // again.
  if (Instance() && !forceNewInstance) {
    Instance()->titlePanel = titlePanel;
    return Instance();
  }
  const auto command = Create(nullptr);
  command->titlePanel = titlePanel;
  *instance = command;
  command->Run();
  return command;
}

void BackDropCommand::OnRun() { StartRoutine(ShowBackdrops()); }
void BackDropCommand::Destroyed() {
  // Requests still under way are held in this list so that they can be disposed of here.
  for (const auto& request : impressionTrackingRequests) request->Dispose();
  impressionTrackingRequests.clear();
}

Routine BackDropCommand::ShowBackdrops() {
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();
  backDropPanel = Own(CreateBackDropPanel());
  Tint();
  while (!*BackdropAssetConfig::instance) co_await NextFrame();
  if (const auto* found = (*BackdropAssetConfig::instance)->FindByDate(DateTime::UtcNow())) {
    asset = *found;
    co_await LoadAlternate();
  }
  // Set even if there is no entry or its picture failed to load. Otherwise a waiting Fade would
  // never end.
  isAlternateKnown = true;
}

Routine BackDropCommand::LoadAlternate() {
  const auto assets = LoadAssetsCommand::Create(this);
  assets->importance = Importance::Decoration;
  assets->Add(asset.panel.asset);
  co_await Call(assets);
  const Ref<Texture> picture = assets->GetTexture(asset.panel.asset);
  if (!picture) co_return;
  fadePanel = Own(CreateBackDropFadePanel());
  fadePanel->picture->SetTexture(picture);
  // Repeated because the fade panel is new and the earlier call couldn't reach it.
  Tint();
  fadePanel->fadeTime = asset.panel.fadeTime;
  fadePanel->fadeDelay = asset.panel.fadeDelay;
  fadePanel->onFadeComplete.Add(this, &BackDropCommand::OnFadeComplete);
}

void BackDropCommand::FadeBackdropFadePanel(bool on, bool useDelay) {
  // Fading out stays possible after DisableFadeIns.
  if (allowFadeIns || !on) StartRoutine(Fade(on, useDelay));
}
void BackDropCommand::DisableFadeIns() {
  FadeBackdropFadePanel(false, false);
  allowFadeIns = false;
}
Routine BackDropCommand::Fade(bool on, bool useDelay) {
  while (!fadePanel && !isAlternateKnown) co_await NextFrame();
  while (fadePanel && fadePanel->IsFading()) co_await NextFrame();
  // Checked after the waits, since another fade may have brought the panel to the wanted state
  // meanwhile.
  if (fadePanel && fadePanel->IsFadingOn() != on) fadePanel->StartFade(titlePanel, on, useDelay);
}

void BackDropCommand::OnFadeComplete() {
  // Fading out completes too, but only a picture that became visible counts as an impression.
  if (fadePanel->IsFadedOut()) return;
  for (const std::string& url : asset.impressionTrackingUrls) {
    StartRoutine(TrackImpression(std::string(Trim(url))));
  }
}
std::string BackDropCommand::ExpandImpressionTrackingUrl(const std::string& url) {
  return ReplaceAll(url, "[timestamp]", std::to_string(DateTimeHelper::GetUnixTimestamp(DateTime::UtcNow())));
}
Routine BackDropCommand::TrackImpression(std::string url) {
  for (int redirects = 0; redirects <= mostRedirects; ++redirects) {
    // Expanded for each request, so a redirect's address gets a current timestamp as well.
    const auto request = WWWFactory::Create(ExpandImpressionTrackingUrl(url));
    impressionTrackingRequests.push_back(request);
    co_await request;
    // Removed before it is disposed of, so that Destroyed doesn't dispose of it a second time.
    std::erase(impressionTrackingRequests, request);
    // Only status 302 continues the chain. Any other status leaves `next` empty and ends it, as
    // does an address that redirects to itself.
    const auto location = request->GetHttpStatusCode() == 302 ? request->GetLocation() : std::nullopt;
    request->Dispose();
    const std::string next(Trim(location.value_or("")));
    if (next.empty() || next == url) co_return;
    url = next;
  }
}

void BackDropCommand::SetDimmed(bool isDimmed) {
  BackDropCommand* const backdrop = Instance();
  if (!backdrop) return;
  // Remembered as well as applied, so panels created later get the same tint.
  backdrop->isDimmed = isDimmed;
  backdrop->Tint();
}
// Tints the pictures, because an extra layer would cost a full-screen draw in every frame.
void BackDropCommand::Tint() {
  const Color tint = isDimmed ? Color{0.34F, 0.41F, 0.47F, 1} : colors::White;
  if (backDropPanel) backDropPanel->picture->SetColor(tint);
  if (fadePanel) fadePanel->picture->SetColor(tint);
}
