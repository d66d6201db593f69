#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class GUIStreamedTexture;
class Texture;
class TextureWidget;

// Downloads the images that screens show, once for all requests, and caches their textures. An image stays in use until
// its widget shows another one, or until its owner releases it or is destroyed.
//   ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl("NZL.png"), flag);
namespace ImageLoader {
// The texture is null if there is no such image. A cached image is delivered inside `Load`.
using TextureCallback = std::function<void(const std::string& url, Texture* texture)>;
void Load(Object* owner, const std::string& url, TextureCallback callback);

struct Urls : std::vector<std::string> {  // tried in turn, until one has a picture
  Urls(std::string url) : vector{std::move(url)} {}
  Urls(std::vector<std::string> urls) : vector(std::move(urls)) {}
};
enum Flags : unsigned { None = 0, PixelPerfect = 1, SetAlpha = 2, SetActive = 4 };  // what else to apply to the target
// Cancels earlier requests for the same target; an empty URL does only that.
void Load(Object* owner, const Urls& urls, TextureWidget* target, unsigned flags = None);
void Load(Object* owner, const Urls& urls, GUIStreamedTexture* target, unsigned flags = None,
          const TextureCallback& callback = {});

void Cancel(const Object* owner, const std::string& url);  // stops waiting for it
void CancelAll(const Object* owner);
void Release(const Object* owner, const Texture* texture);
void ReleaseAll(const Object* owner);
void Remove(const Object* owner);  // CancelAll and ReleaseAll

// Remove unused images.
void Purge(const std::vector<std::string>& urls);
void PurgeAll();

int ActiveBytes();  // of pictures in use
int PurgeableBytes();
inline int TotalBytes() { return ActiveBytes() + PurgeableBytes(); }

struct Limits {
  // Above `highBytes`, unused images are removed until `lowBytes` are left.
  int lowBytes = 5 << 20, highBytes = 10 << 20;
  int maxActiveWebRequests = 1024;  // negative: unlimited
  bool allowLoading = true;         // false: no download starts
};
Limits& GetLimits();
}  // namespace ImageLoader
