#include "engine/draw/Graphics.h"

#include <SDL.h>
#include <epoxy/gl.h>

#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Limits.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/Log.h"

static Graphics* current = nullptr;
static int contexts = 0;

Graphics::Graphics(const Options& options) : number(++contexts), headless(options.headless) {
  if (current) throw std::logic_error("graphics exist already");
  MakeContext(options);
  current = this;
  frame = New<RenderTarget>(std::min(options.width, WidestFor(options.height)), options.height);
  FollowWindow();
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);  // colours are premultiplied by alpha
}

Graphics::~Graphics() {
  frame = withOverlay = nullptr;
  current = nullptr;
  SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(window);
}
Graphics& Graphics::Now() {
  if (!current) throw std::logic_error("drawing without graphics");
  return *current;
}
bool Graphics::Exists() { return current; }

// Initialised once and never shut down: after the driver is unloaded, its allocations would look like leaks.
static bool StartVideo(bool withDisplay) {
  if (SDL_WasInit(SDL_INIT_VIDEO)) return true;
  if (!withDisplay) SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
  return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0 && SDL_GL_LoadLibrary(nullptr) == 0;
}

void Graphics::MakeContext(const Options& options) {
  if (!StartVideo(!headless)) {
    if (headless) throw std::runtime_error(SDL_GetError());
    Log(LogLevel::Warning, std::string("There is no display, so there is no window: ") + SDL_GetError());
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    if (!StartVideo(false)) throw std::runtime_error(SDL_GetError());
  }
  headless = headless || SDL_GetCurrentVideoDriver() == std::string_view("offscreen");

  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
  const Uint32 flags =
      SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | (headless ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE);
  window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width,
                            options.height, flags);
  context = window ? SDL_GL_CreateContext(window) : nullptr;
  if (!context) {
    const std::string error = SDL_GetError();
    SDL_DestroyWindow(window);
    throw UnsupportedGraphics("there is no OpenGL 3.3: " + error);
  }
  WaitForScreen(options.waitForScreen);
}
void Graphics::WaitForScreen(int refreshes) { SDL_GL_SetSwapInterval(headless ? 0 : refreshes); }

void Graphics::FollowWindow() {
  if (headless) return;
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  height = std::clamp(height, 1, Picture::MaxSide);
  const int used = std::clamp(width, 1, std::min(WidestFor(height), Picture::MaxSide)), free = (width - used) / 2;
  if (std::exchange(beside, free) != free) isShown = false;
  if (used != frame->Width() || height != frame->Height()) Resize(used, height);
}

void Graphics::Resize(int width, int height) {
  frame->Resize(width, height);
  SetTarget(nullptr);
  hasPicture = false;
}

void Graphics::SetSize(int width, int height) {
  if (headless) {
    Resize(std::min(width, WidestFor(height)), height);
  } else {
    SDL_SetWindowSize(window, width, height);
  }
}

Vector2 Graphics::FromWindow(const Vector2& place) const {
  return {place.x * float(Width() + 2 * beside) - float(beside), (1 - place.y) * float(Height())};
}

int Graphics::Width() const { return frame->Width(); }
int Graphics::Height() const { return frame->Height(); }

RenderTarget& Graphics::Target() const { return target ? *target : *frame; }
void Graphics::SetTarget(RenderTarget* newTarget) {
  target = newTarget;
  BindTarget();
}
void Graphics::BindTarget() const {
  glBindFramebuffer(GL_FRAMEBUFFER, Target().UseFramebuffer());
  glViewport(0, 0, Target().Width(), Target().Height());
  Limits::Use();
}

void Graphics::Clear(const Color& color) {
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT);
}

void Graphics::BeginFrame(const Color& color) {
  counts = {};
  GlyphAtlas::Shared().Tidy();
  FollowWindow();
  Limits::Set({});
  SetTarget(nullptr);
  toClear = color;
  hadOverlay = std::exchange(hasOverlay, false);
  isDrawn = false;
}

void Graphics::BeginDrawing() {
  if (target) return;
  isShown = false;
  isDrawn = true;
  if (!toClear) return;
  Clear(*toClear);
  toClear.reset();
  hasPicture = true;
}

bool Graphics::KeepPicture() {
  if (!hasPicture || !toClear) return false;
  toClear.reset();
  return true;
}

static void Copy(RenderTarget& from, unsigned toFramebuffer, int left = 0) {
  glBindFramebuffer(GL_READ_FRAMEBUFFER, from.UseFramebuffer());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, toFramebuffer);
  glBlitFramebuffer(0, 0, from.Width(), from.Height(), left, 0, left + from.Width(), from.Height(), GL_COLOR_BUFFER_BIT,
                    GL_NEAREST);
}

void Graphics::BeginOverlay() {
  SetTarget(nullptr);
  BeginDrawing();
  if (!withOverlay) withOverlay = New<RenderTarget>(Width(), Height());
  if (withOverlay->Width() != Width() || withOverlay->Height() != Height()) withOverlay->Resize(Width(), Height());
  Copy(*frame, withOverlay->UseFramebuffer());
  SetTarget(withOverlay);
  hasOverlay = true;
  isShown = false;
}

bool Graphics::KeepOverlay() {
  hasOverlay = hadOverlay && !isDrawn && !toClear;
  return hasOverlay;
}

RenderTarget& Graphics::Seen() const { return hasOverlay ? *withOverlay : *frame; }

void Graphics::EndFrame() {
  SetTarget(nullptr);
  if (toClear) BeginDrawing();
  if (hadOverlay && !hasOverlay) isShown = false;  // the window still shows the overlay
  if (std::exchange(isShown, true)) return;
  if (headless) {
    glFlush();
    return;
  }
  if (beside) {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    Clear(colors::Black);
  }
  Copy(Seen(), 0, beside);
  SDL_GL_SwapWindow(window);
  SetTarget(nullptr);
}

Picture Graphics::Read() {
  BeginDrawing();
  return Seen().Read();
}
