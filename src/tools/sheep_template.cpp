// Prints the layout text of a drawn tile board: sheep_template [FILE]. See sheep_template/README.md.
#include <iostream>

#include "tools/sheep_template/ParsingPicture.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

int main(int count, char **arguments) {
    const std::string name(count > 1 ? arguments[1] : ParsingPicture::ShippedPicture);
    const std::optional<Bitmap> picture = count > 1 ? Bitmap::OfFile(name) : Bitmap::OfPicture(name);
    if (!picture) {
        std::cerr << "cannot read the picture " << name << '\n';
        return 1;
    }
    std::cout << ParsingPicture::OnPictureParsing(*picture) << '\n';
}
