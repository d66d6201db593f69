#pragma once
#include <future>
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/object/Object.h"
#include "play/world/CoverageDef.h"
#include "play/world/camera/depth/DepthMap.h"

class Texture;
class WWWWrapper;

class CoverageLoaderException : public std::runtime_error {
 public:
  explicit CoverageLoaderException(const std::string& message, std::string cause = {})
      : std::runtime_error(message), cause(std::move(cause)) {}
  std::string cause;
};

// One of the two files of a view. A worker thread decodes it for a texture; the bytes are kept to make another one
// after `TakeTexture`.
class CoverageFile {
 public:
  enum class Kind { Image, Depth };
  explicit CoverageFile(Kind kind) : kind(kind) {}

  void Start(const std::string& url);           // downloads the file if needed, and creates its texture
  void Adopt(const Ref<WWWWrapper>& download);  // the same with an existing download
  bool Advance();                               // true if it has spent time on creating a texture
  bool IsBusy() const { return isTextureWanted; }
  bool IsDone() const;        // also true after a failure
  std::string Error() const;  // of the download; empty: none

  // Both throw CoverageLoaderException, and block until the file is decoded.
  void MakeTexture();
  Ref<Texture> TakeTexture();

  const DepthMap& Depths() const { return depths; }  // of a depth file, once it is decoded

  void Dispose();

 private:
  void StartDecoding();
  void FinishDecoding();

  const Kind kind;
  Ref<WWWWrapper> www;
  std::future<Picture> decoding;
  Ref<Texture> texture;
  DepthMap depths;
  bool isTextureWanted = false;
  std::optional<std::string> damage;  // why decoding failed
};

// The picture and the depth file of one view.
class CoverageLoader final : public Object {
 public:
  explicit CoverageLoader(CoverageDef coverageDef);
  ~CoverageLoader() override;

  const CoverageDef coverageDef;
  CoverageFile image{CoverageFile::Kind::Image}, depth{CoverageFile::Kind::Depth};
  double lastActivated = 0;  // 0: never shown

  // Downloads the missing files, without retries or a fallback address, and creates the textures.
  void StartLoading();
  bool IsDone() const { return image.IsDone() && depth.IsDone(); }  // showing the view would not block the frame
  bool KeepWaiting() const { return image.IsBusy() || depth.IsBusy(); }
  std::string Error() const;  // empty: none
  bool CanActivate();
  bool HasTreeBefore(const Vector3& point) const;  // or other scenery; false until the depth file is loaded
  void Dispose();

 private:
  void Advance();
};
