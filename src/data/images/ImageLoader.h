#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class GUIStreamedTexture;
class Texture;
class TextureWidget;

// Every picture that a screen shows from the media servers: one download however many ask for it, and textures kept
// for the next one who does. Whoever asks holds on to the picture until it is released or the owner is destroyed.
//   ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl("NZL.png"), flag);
namespace ImageLoader {
// Called with no texture when there is no such picture; inside `Load` when it is there already.
using TextureCallback = std::function<void(const std::string& url, Texture* texture)>;
void Load(Object* owner, const std::string& url, TextureCallback callback);

struct Urls : std::vector<std::string> {  // tried in turn, until one has a picture
  Urls(std::string url) : vector{std::move(url)} {}
  Urls(std::vector<std::string> urls) : vector(std::move(urls)) {}
};
enum Flags : unsigned { None = 0, PixelPerfect = 1, SetAlpha = 2, SetActive = 4 };  // what else the target gets
void Load(Object* owner, const Urls& urls, TextureWidget* target, unsigned flags = None);
void Load(Object* owner, const Urls& urls, GUIStreamedTexture* target, unsigned flags = None,
          const TextureCallback& callback = {});

void Cancel(const Object* owner, const std::string& url);  // stops waiting for it
void CancelAll(const Object* owner);
void Release(const Object* owner, const Texture* texture);
void ReleaseAll(const Object* owner);
void Remove(const Object* owner);  // both of all

// Drops what nobody uses.
void Purge(const std::vector<std::string>& urls);
void PurgeAll();

int ActiveBytes();  // of pictures in use
int PurgeableBytes();
inline int TotalBytes() { return ActiveBytes() + PurgeableBytes(); }

struct Limits {
  // Unused pictures go once there are more than `highBytes`, until there are `lowBytes`.
  int lowBytes = 5 << 20, highBytes = 10 << 20;
  int maxActiveWebRequests = 1024;  // below zero: any number
  bool allowLoading = true;         // otherwise nothing new is started
};
Limits& GetLimits();
}  // namespace ImageLoader
