#include "play/world/camera/CoverageLoader.h"

#include "data/MediaProvider.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Texture.h"
#include "engine/object/Workers.h"
#include "engine/object/World.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/WWWWrapper.h"
#include "play/world/camera/depth/DepthBuffer.h"

void CoverageFile::Start(const std::string& url) {
  if (!www) www = WWWFactory::Create(url);
  isTextureWanted = !texture && !damage;
}

void CoverageFile::Adopt(const Ref<WWWWrapper>& download) {
  if (www == download) return;
  Dispose();
  www = download;
  isTextureWanted = true;
  Advance();
}

bool CoverageFile::Advance() {
  if (!isTextureWanted || www->KeepWaiting()) return false;
  if (!Error().empty()) {
    isTextureWanted = false;
    return false;
  }
  if (!decoding.valid()) StartDecoding();
  if (!Workers::IsReady(decoding)) return false;
  FinishDecoding();
  if (texture && Graphics::Exists()) texture->Use();  // Upload now, not in the frame that shows the view.
  return true;
}

bool CoverageFile::IsDone() const { return www && !isTextureWanted; }

std::string CoverageFile::Error() const { return www ? www->Error() : ""; }

void CoverageFile::StartDecoding() {
  decoding = Workers::Start([kind = kind, bytes = www->Bytes()] {
    return kind == Kind::Image ? Picture::Decode(bytes) : DepthBuffer::Decode(bytes);
  });
}

void CoverageFile::FinishDecoding() try {
  isTextureWanted = false;
  Picture picture = decoding.get();
  if (picture.IsEmpty()) throw std::runtime_error("the file holds no picture");
  // A distance is encoded across the colour channels, so pixels must not be interpolated.
  const bool isDepth = kind == Kind::Depth;
  if (isDepth) depths = DepthMap(picture);
  texture = New<Texture>(std::move(picture), Texture::Access::CardOnly,
                         isDepth ? Texture::Content::Data : Texture::Content::Colors);
  texture->SetFilter(isDepth ? Texture::Filter::Point : Texture::Filter::Smooth);
} catch (const std::runtime_error& error) {
  damage = error.what();
}

void CoverageFile::MakeTexture() {
  if (!texture && !damage && www && www->IsDone() && Error().empty()) {
    if (!decoding.valid()) StartDecoding();
    FinishDecoding();
  }
  if (texture) return;
  throw CoverageLoaderException(
      kind == Kind::Image ? "unable to create image texture" : "unable to create depth texture",
      damage.value_or(Error()));
}

Ref<Texture> CoverageFile::TakeTexture() {
  MakeTexture();
  return std::exchange(texture, nullptr);
}

void CoverageFile::Dispose() {
  if (texture) texture->Release();
  if (www) www->Dispose();
  texture = nullptr;
  depths = {};
  www = nullptr;
  decoding = {};
  damage.reset();
  isTextureWanted = false;
}

CoverageLoader::CoverageLoader(CoverageDef coverageDef) : coverageDef(std::move(coverageDef)) {
  World::Now().onTransfers.Add(this, &CoverageLoader::Advance);
}

CoverageLoader::~CoverageLoader() {
  if (World::Exists()) World::Now().onTransfers.Remove(this, &CoverageLoader::Advance);
}

void CoverageLoader::StartLoading() {
  image.Start(MediaProvider::GetHDMediaUrl(coverageDef.url));
  depth.Start(MediaProvider::GetHDMediaUrl(coverageDef.maskUrl));
}

// Creates at most one texture per frame.
void CoverageLoader::Advance() {
  if (!image.Advance()) depth.Advance();
}

std::string CoverageLoader::Error() const { return image.Error().empty() ? depth.Error() : image.Error(); }

bool CoverageLoader::CanActivate() try {
  image.MakeTexture();
  depth.MakeTexture();
  return true;
} catch (const CoverageLoaderException&) {
  return false;
}

bool CoverageLoader::HasTreeBefore(const Vector3& point) const {
  return depth.Depths().Hides(coverageDef.GetNormalizedImagePosition(point));
}

void CoverageLoader::Dispose() {
  image.Dispose();
  depth.Dispose();
}
