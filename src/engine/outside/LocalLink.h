#pragma once
#include <string>
#include <vector>

// Exchanges lines of text with a program on this machine. The program isn't trusted: overlong lines are dropped, and
// too much unread text closes the link.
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
