// A signing site ends here: back past it, to the page that opened it.
history.go(-2)
