#pragma once
#include <epoxy/gl.h>

#include "bench/Timing.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"

// The main thread's CPU time for one frame in seconds, with software rendering.
template <class Action>
double TimeFrame(Graphics& screen, const Action& draw) {
  double work = 0;
  TimeThread(work, [&] {
    screen.BeginFrame();
    draw();
    screen.EndFrame();
    glFinish();
  });
  return work;
}

// Frame times, each with that of a plain frame drawn right after it, since other load on the machine slows both.
struct ComparedFrames {
  std::vector<double> times, plain;  // seconds
  bool IsEmpty() const { return times.empty(); }
  double Ratio() const { return MedianOf(times) / MedianOf(plain); }
};

// The reference for frame times: the plainest shader draws one picture over the whole screen. Only the render target is
// the engine's. The screen's own picture is kept, so plain frames can alternate with measured ones.
class PlainPicture {
 public:
  explicit PlainPicture(Graphics& screen) : screen(screen) {
    const auto add = [&](GLenum kind, const char* text) {
      const GLuint part = glCreateShader(kind);
      glShaderSource(part, 1, &text, nullptr);
      glCompileShader(part);
      glAttachShader(program, part);
      glDeleteShader(part);
    };
    add(GL_VERTEX_SHADER, R"(#version 330 core
      out vec2 at;
      void main() {
        at = vec2(gl_VertexID & 1, gl_VertexID >> 1);
        gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
      })");
    add(GL_FRAGMENT_SHADER, R"(#version 330 core
      in vec2 at;
      uniform sampler2D picture;
      out vec4 result;
      void main() { result = texture(picture, at); })");
    glLinkProgram(program);
    glGenVertexArrays(1, &corners);
    glGenTextures(1, &texture);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, texture);
    const std::vector<std::uint32_t> pixels(std::size_t(screen.Width()) * std::size_t(screen.Height()), 0xffa08040);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, screen.Width(), screen.Height(), 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 pixels.data());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    DrawFrame();  // compiles the shader
  }
  ~PlainPicture() {
    glDeleteProgram(program);
    glDeleteVertexArrays(1, &corners);
    glDeleteTextures(1, &texture);
  }
  PlainPicture(const PlainPicture&) = delete;

  double DrawFrame() {
    bool hadPicture = false;
    const double time = TimeFrame(screen, [&] {
      hadPicture = screen.KeepPicture();
      if (!hadPicture) screen.BeginDrawing();
      screen.SetTarget(target);
      screen.Clear(colors::Black);
      glUseProgram(program);
      glBindVertexArray(corners);
      glActiveTexture(GL_TEXTURE0);
      glBindTexture(GL_TEXTURE_2D, texture);
      glDisable(GL_BLEND);
      glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
      glEnable(GL_BLEND);
    });
    if (!hadPicture) screen.ForgetPicture();
    return time;
  }

 private:
  Graphics& screen;
  const Ref<RenderTarget> target = New<RenderTarget>(screen.Width(), screen.Height());
  const GLuint program = glCreateProgram();
  GLuint corners = 0, texture = 0;
};
