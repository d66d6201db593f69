#pragma once
#include <string>
#include <vector>

// Lines of text to and from a program on this machine. Whoever listens at the port may send anything: lines that are
// too long, and all beyond a number in a frame, end the link.
class LocalLink {
 public:
  explicit LocalLink(int port);
  ~LocalLink();
  LocalLink(const LocalLink&) = delete;
  LocalLink& operator=(const LocalLink&) = delete;

  bool IsOpen() const { return socket >= 0; }
  void Send(const std::string& line);
  std::vector<std::string> Receive();  // never waits

 private:
  static constexpr std::size_t longestLine = 200, mostUnread = 64 * longestLine;
  void Close();

  int socket = -1;
  std::string unread;
};
